/*
 * Tells whether the league is on, by a period read once from the settings.
 */
#include "SeasonMain.h"

#include "Setting.h"

bool SeasonMain::isLeagueActive() const {
  static const Period league = PeriodSetting("league");
  return league.Holds(GM.device.UtcNow());
}
