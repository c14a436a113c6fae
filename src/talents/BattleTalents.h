#pragma once

#include <QPointF>
#include <optional>

#include "Cells.h"
#include "Manager.h"

namespace Talents {
struct Node;
struct PerNode;
}  // namespace Talents

// One line of a summary: what the tree, or a loadout, gives of a stat.
class TalentSum : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Icon, QString)
  SHOWN(Title, QString)
  SHOWN(Value, QString)
  SHOWN(Active, bool)

 public:
  static QList<TalentSum*> All(Manager& owner, const PlayerData& PD, std::function<double(int stat)> summary);

 private:
  TalentSum(int stat, Manager& owner, const PlayerData& PD, std::function<double(int stat)> summary)
      : Shown(&owner), stat(stat), PD(PD), summary(std::move(summary)) {}

  const int stat;
  const PlayerData& PD;
  const std::function<double(int stat)> summary;
};

// Talent points and the ways to spend them: by hand, by replaying a loadout, and all at once.
class BattleTalents : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(CurrentTalentPointsText, QString)
  SHOWN_MEMBER(CurrentClass, int, PD.CurrentClass)
  // The chosen node, or 0, and what is told about it.
  SHOWN_MEMBER(CurrentTalent, int, currentTalent)
  SHOWN(Icon, QString)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Facts, QList<FactRow>)
  SHOWN(SpendButton, bool)
  SHOWN(Affordable, bool)
  SHOWN_MEMBER(LastMaxed, int, lastMaxed)  // the node that the player has last brought to its cap
  SHOWN(FirstTimeArrows, QList<int>)       // the nodes at which they point
  SHOWN(StatWindow, bool)
  ROWS(Sums, TalentSum)
  SHOWN_MEMBER(Filter, int, filter)  // the sum whose nodes are marked, or -1
  SHOWN(OneClickBuyMax, bool)
  SHOWN(AutoSpendOn, bool)
  SHOWN(LoadoutsLocked, bool)
  SHOWN(ExportRefusal, QString)
  SHOWN(ImportRefusal, QString)
  // Where the player has left the view; a zoom of 0 asks for his class's section.
  Q_PROPERTY(QPointF ViewMiddle MEMBER viewMiddle NOTIFY changed)
  Q_PROPERTY(double ViewZoom MEMBER viewZoom NOTIFY changed)

 public:
  explicit BattleTalents(GameManager& gm);

  void Prepare() override;
  void Frame(float seconds) override;

  void CalculateCurrentTalentPoints();
  // The points that wait for the player.
  int Unspent() const;
  bool IsMaxxed() const { return isMaxxed; }
  bool CanBuy(const Talents::Node& node) const;

  void Opened();
  Q_INVOKABLE void ClickNode(int id);
  Q_INVOKABLE void ClickSpend();
  Q_INVOKABLE void ClickSpendMAX();
  Q_INVOKABLE void Unselect();
  Q_INVOKABLE void OpenStatsWindow();
  Q_INVOKABLE void ClickFilter(int stat);
  Q_INVOKABLE void OneClickBuyMaxOnOff();
  Q_INVOKABLE void AutoSpendOnOff();
  Q_INVOKABLE void ExportTalentTree();
  Q_INVOKABLE void ImportTalentTree();

  // From the loadout's first node on.
  void RestartReplay();

  // A new life empties the tree, and some steps later forgets its order and begins the replay.
  void ResetTalentTree();
  void ResetOrderNode();
  void Ascend();

 private:
  struct Export {
    int job, points;
    std::vector<int32_t> levels = {}, stamps = {};  // by node
  };

  void Spend(int levels);
  void Pay(const Talents::Node& node, int levels);
  void StampOnce(const Talents::Node& node);
  void MaxOutTalentTree();
  void AutoNodeSpend();
  void AutoNodeTemplate(const Talents::PerNode& order);
  void EndReplay();

  int currentTalent = 0;
  int lastMaxed = 0;
  int filter = -1;
  enum { Hint, AutoHint, Stats } shownWithoutNode = Hint;
  QPointF viewMiddle;
  double viewZoom = 0;

  float AutoNode = 0;       // seconds since the replay's last step
  float AutoNodeTimer = 0;  // and between two of them
  bool isMaxxed = false;
  std::optional<Export> exported;
};
