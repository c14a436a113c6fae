/*
 * Answers the interface's questions about the one pet whose ID it holds. Data looks the record up
 * in the player's collection on each call, so the answers follow the game without copies to
 * refresh. The ID has to be a valid index there, as it isn't checked.
 */
#include "PetEntry.h"

#include "Form.h"
#include "PetDescriptions.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "Share.h"
#include "Text.h"

namespace {

QString Progress(LargeNumber exp, LargeNumber required) {
  // Large amounts become a percentage: 2e10 of 8e10 is given as 25. Up to 1e10 both numbers are
  // written out.
  if (exp > 1e10 || required > 1e10) return Form::Percent(exp / required * 100, Form::fine);
  return Form::Numb(exp, {.limit = 4, .dec = 1}) + '/' + Form::Numb(required, {.limit = 4, .dec = 1});
}
QString ProgressLine(const char* what, int level, LargeNumber exp, LargeNumber required) {
  return Text(what, Form::Numb(level, {.limit = 9})) + " (" +
         Form::Percent(exp / required * 100, Form::fine) + ')';
}

}  // namespace

const PetData& PetEntry::Data() const {
  return GM.PD.PetsCollection[ID];
}
QString PetEntry::Name() const {
  return GM.PETM->Name(ID);
}
QString PetEntry::Picture() const {
  return GM.PETM->Picture(ID);
}
int PetEntry::Rarity() const {
  // Values outside 0 to 4 are pulled to the nearest end.
  return std::clamp(Data().Rarity, 0, 4);
}
bool PetEntry::Flies() const {
  return Data().Type == Pet::Air;
}
bool PetEntry::Owned() const {
  return Pet::Owned(Data());
}
bool PetEntry::Available() const {
  return Pet::Available(Data());
}
QString PetEntry::Whereabouts() const {
  return PetDescriptions(GM).PetUnlock(Data());
}
bool PetEntry::Equipped() const {
  // Empty slots hold 0, so without the first test nobody would count as equipped.
  return ID != 0 && std::ranges::count(GM.PETM->Screen->Team(), ID) > 0;
}
bool PetEntry::InExpedition() const {
  // One team with this pet is enough, and 0 is excluded for the same reason as in Equipped.
  return ID != 0 && std::ranges::any_of(GM.PD.ExpeditionTeam, [this](const ExpeditionTeamData& team) {
           return std::ranges::count(team.ExpeditionTeamID, ID) > 0;
         });
}
bool PetEntry::PromotionMax() const {
  return GM.PETM->Promotion.AtMaximum(Data());
}
QString PetEntry::Level() const {
  return Form::Numb(Data().Level, Form::narrow);
}
double PetEntry::LevelShare() const {
  return Share(Data().LevelExpBD, Data().LevelExpRequiredBD);
}
QString PetEntry::LevelExp() const {
  return Progress(Data().LevelExpBD, Data().LevelExpRequiredBD);
}
QString PetEntry::LevelLine() const {
  return ProgressLine("TranslationOneTime.LevelNumber", Data().Level, Data().LevelExpBD,
                      Data().LevelExpRequiredBD);
}
QString PetEntry::Rank() const {
  return Form::Numb(Data().Rank, Form::narrow);
}
double PetEntry::RankShare() const {
  return Share(Data().RankExpBD, Data().RankExpRequiredBD);
}
QString PetEntry::RankExp() const {
  return Progress(Data().RankExpBD, Data().RankExpRequiredBD);
}
QString PetEntry::RankLine() const {
  return ProgressLine("TranslationOneTime.RankNumber", Data().Rank, Data().RankExpBD,
                      Data().RankExpRequiredBD);
}
