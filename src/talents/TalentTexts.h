#pragma once

#include "Cells.h"
#include "TalentTree.h"

// What the player reads and sees of the nodes and their stats.
namespace Talents {

QString IconOf(Stat stat, int job);
QString TitleOf(Stat stat);

QString TitleOf(const Node& node);
// What a level does and, while the node is locked, what opens it.
QString DescriptionOf(const Node& node, const PlayerData& PD);
// Level, bonus and cost, as far as the node tells them.
QList<FactRow> FactsOf(const Node& node, const PlayerData& PD);

// What the whole tree gives of a stat, as a loadout keeps it and as it is shown.
double Summary(Stat stat, const PlayerData& PD);
QString SummaryText(Stat stat, double summary, const PlayerData& PD);

}  // namespace Talents
