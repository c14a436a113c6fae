#pragma once

#include <QQmlComponent>
#include <QQuickItem>

#include "BonusIcon.h"
#include "Shop.h"

// A small shop with one item of every sort, and a second page of hundreds.
class SampleShop : public Shop {
 public:
  enum Row { Capped, Endless, Once, Late, Free, Secret, ForSkulls, InLockedGroup };

  explicit SampleShop(GameManager& gm)
      : Shop(gm, {.currency = {"icon/milk", gm.PD.CurrentMilkBD}, .wholeNumbers = true, .hidesMaxed = [this] {
                    return hideMaxed;
                  }}) {
    Page({"BattleUpgradeUI.Page1", "icon/attack"});
    Add({.icon = "icon/attack",
         .title = "PlayerStats.Attack",
         .description = "PlayerStats.AttackDesc",
         .level = PD.WAPAttackBuff,
         .cap = 3,
         .price = Growing(10, 1.05),
         .bonus = PerLevel(2.5, 1, "%"),
         .bought = [this] { effects += 1; }});
    Add({.icon = "icon/health", .level = PD.CowShopHPBonus, .price = Soaring(2, 10, 10)});
    Add({.icon = "icon/pet", .mark = "icon/plus", .level = {list, 2}, .cap = 1, .price = 1, .kept = true});
    Add({.icon = "icon/card", .level = {list, 3}, .price = 1, .lock = Ascended(3)});
    Add({.icon = "icon/poop", .level = {list, 4}, .price = 1, .automatic = true});
    Add({.icon = "icon/gem", .level = {list, 5}, .price = 1, .hidden = true});
    Add({.icon = "icon/luck", .level = {list, 6}, .price = 7, .currency = {"icon/skull", PD.PerkCurrentBD}});
    Group({.title = "BattleUpgradeUI.Page3", .lock = Reached(19)});
    Add({.icon = "icon/fries", .level = {list, 7}, .price = 1});

    Page({"BattleUpgradeUI.Page2"});
    for (int row = 0; row < 300; ++row)
      Add({.icon = BonusIcon(1 + row % 60), .level = {list, size_t(10 + row)}, .price = Pow(1.5, row)});
  }

  // The stall, in this window.
  QQuickItem* Show(QQmlEngine& engine, QQuickItem* parent, QRectF place) {
    QQmlComponent component(&engine, QUrl("qrc:/Grelwick/ShopView.qml"));
    auto* view = qobject_cast<QQuickItem*>(component.createWithInitialProperties(
        {{"shop", QVariant::fromValue<Shop*>(this)}, {"keeper", "potato/12"}}));
    view->setParent(parent);
    view->setParentItem(parent);
    view->setPosition(place.topLeft());
    view->setSize(place.size());
    return view;
  }

  std::vector<int32_t> list;
  int effects = 0;
  bool hideMaxed = false;
};
