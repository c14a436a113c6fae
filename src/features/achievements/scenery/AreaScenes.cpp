// What hides where: one function a world, one case an area. A phone's displays cover what is more than 200
// above the ground, and only what stands between 540 and 1130 is in sight during a whole run.
#include <QLineF>

#include "SceneBuilder.h"
#include "SecretsMain.h"

namespace {

// The flag is held by reference, so the test reads the record afresh at each call and must not
// outlive the flag. A template, because some flags are int32_t and others, like the beacons, bool.
template <class Flag>
AreaProp::Test Is(const Flag& flag) {
  return [&flag] { return bool(flag); };
}
template <class Flag>
AreaProp::Test Not(const Flag& flag) {
  return [&flag] { return !flag; };
}
// A step that is taken once, and only after another.
template <class Flag>
AreaProp::Test Once(Flag& flag, AreaProp::Test ready = {}) {
  // ready is asked before the exchange: a touch that comes too early leaves the flag alone, and
  // the step can still be taken later.
  return [&flag, ready] { return (!ready || ready()) && !std::exchange(flag, 1); };
}
// A step that has something to show every time.
AreaProp::Test Always(int32_t& flag) {
  // An assignment, not a comparison: each touch sets the flag to 1 and reports success, so the
  // show can play again.
  return [&flag] { return bool((flag = 1)); };
}
// A step whose long show waits its turn; the flag doesn't.
template <class Flag>
AreaProp::Test InTurn(SecretsMain& rules, Flag& flag, double seconds, AreaProp::Test ready = {}) {
  return [&rules, &flag, seconds, ready] {
    if (ready && !ready()) return false;
    // Set before CanPlayAnim is asked, so a touch that gets no show still counts in the record.
    flag = 1;
    return rules.CanPlayAnim(seconds);
  };
}
AreaProp::Test OneOf(int32_t& flag, int32_t& counter, int all, int earned) {
  return [&flag, &counter, all, earned] { return SecretsMain::Collect(flag, counter, all, earned); };
}
// Speed is asked anew for each reading of the rate, so a spin shows on a prop that already stands.
// At speed 3, a wheel of 20 turns 60 degrees a second; a negative rate turns it the other way.
void Turns(AreaProp& prop, SecretsMain& rules, SecretsMain::Wheel wheel, double degreesASecond) {
  prop.OnTouch([&rules, wheel] { return rules.Spin(wheel); }).Spins([&rules, wheel, degreesASecond] {
    return degreesASecond * rules.Speed(wheel);
  });
}

const PropMove hop{.until = 0.5, .arc = 40, .fades = false};
const PropMove topple{.until = 1.3, .turn = 86, .gathers = true};
const PropMove flash{.until = 0.45, .first = 0.4, .last = 1.2};

// Left, top, width and height from the foot of the house, with y growing downward: townDoor
// reaches from -68 to 4, slightly below the foot.
const QRectF townDoor(-46, -68, 42, 72), adobeDoor(-40, -66, 48, 72);
constexpr QPointF millHub(0, -196);

}  // namespace

void SceneBuilder::HomeGarden(int place) {
  switch (place) {
    case 1:
      On("house");
      Spot({-50, -82, 52, 86}).OnTouch(Always(PD.ACUKnockKnock));
      // The shutters read the flag that the door sets, so they appear with the first knock and are
      // there again after a rebuild.
      for (const QPointF window : {QPointF(-84, -50), QPointF(34, -50), QPointF(96, -52), QPointF(-26, -134)})
        Add("shutter", window).While(Is(PD.ACUKnockKnock));
      At(580);
      Loose(Add("nugget", {0, 8}, 0.8), PD.ACUThisIsMine);
      break;
    case 2: {
      At(770);
      AreaProp& butterfly = Add("butterfly", {0, -130}).OnTouch(Always(PD.ACUPinkButterfly));
      // The cue is the butterfly's own Shows, which is why the prop needs a name before its move
      // can be given. Each touch succeeds and so cues another flight.
      butterfly.Moves({.until = 2, .arc = 70, .sway = 30, .fades = false}, butterfly.Shows());
      break;
    }
    case 3: {
      On("apple-tree", 2);
      AreaProp& bird = Add("bird", {-30, -150}).OnTouch(Always(PD.ACUBlueBird));
      bird.Moves({.until = 1.6, .by = {-420, -200}, .sway = 14, .back = 5}, bird.Shows());
      break;
    }
    case 4: {
      // Painted without its duck, which then stands as a prop of its own that can be touched and
      // can hop.
      On("pond:");
      AreaProp& duck = Piece("duck", {0, -14}).OnTouch(Always(PD.ACUQuackQuack));
      duck.Moves(hop, duck.Shows());
      break;
    }
    case 5: {
      On("greenhouse");
      AreaProp& hen = Add("hen", {52, 8}).OnTouch(Always(PD.ACULetMeIn));
      hen.Moves(hop, hen.Shows());
      break;
    }
    case 6: {
      At(1100);
      const AreaProp& dung = Add("dung", {0, 8}).OnTouch(Always(PD.ACUSplash));
      Effect("splatter", {}, {.until = 0.6, .arc = 40, .first = 0.5, .last = 1.8}, dung.Shows());
      break;
    }
    case 7:
      On("water-tower").OnTouch(Always(PD.ACUBreakAndLeak));
      // Tower and pane set the same flag, so a touch on either breaks the pane and starts the
      // leak.
      Mark("broken-pane", {-22, -198}, PD.ACUBreakAndLeak);
      Add("puddle", {-60, 6}).While(Is(PD.ACUBreakAndLeak));
      // The three starts lie 0.3 apart in a round of 0.9, which spreads the drops evenly.
      for (const double ahead : {0.0, 0.3, 0.6})
        Add("drop", {-26, -188})
            .While(Is(PD.ACUBreakAndLeak))
            .Moves({.from = ahead, .until = 0.9, .by = {-56, 190}, .arc = 46, .loops = true});
      break;
    case 8: {
      At(820);
      AreaProp& mouse = Add("mouse", {0, 6}).OnTouch(Always(PD.ACUCaught));
      mouse.Moves({.until = 0.7, .by = {-150, 0}, .arc = 24, .back = 4}, mouse.Shows());
      break;
    }
    case 9:
      On("mill:");
      Turns(Piece("sails", millHub), rules, SecretsMain::Mill, 20);
      break;
  }
}

// Places 2, 5 and 8 have no case and keep just the things that Dress takes from the picture.
void SceneBuilder::OldTown(int place) {
  switch (place) {
    case 1:
      // Things are counted from 0, so this is the second townhouse from the left.
      On("townhouse", 1);
      Spot(townDoor).OnTouch(Always(PD.ACUHello));
      Mark("broken-pane", {22, -134}, PD.ACUW2A1Window1);
      On("townhouse-blue");
      // The blue house has its door 50 further right, from x = 4 to 46. Both doors set one flag.
      Spot(townDoor.translated(50, 0)).OnTouch(Always(PD.ACUHello));
      break;
    case 3:
      On("wheel-house:");
      Turns(Piece("wheel", {-84, -54}), rules, SecretsMain::WaterWheel, -80);
      // Added after the wheel, so the brook stands in front of it.
      Piece("brook");
      break;
    case 4: {
      On("waterfall:");
      for (const char* piece : {"water", "pool"}) Piece(piece).While(Is(PD.ACUHiddenWaterfall));
      AreaProp& boulder = Loose(Add("boulder", {0, 14}, 1.3), PD.ACUHiddenWaterfall);
      // Paint puts the pivot at the foot; the boulder has to turn around its middle to roll.
      boulder.pivot = boulder.box.center();
      boulder.Moves({.until = 1.6, .by = {-420, 0}, .turn = -260, .gathers = true}, boulder.Shows());
      break;
    }
    case 6: {
      On("tree");
      // The jump ends at 20 + 70 = 90 and -130 + 138 = 8, just where the second kitten sits.
      const AreaProp& kitten =
          Loose(Add("kitten", {20, -130}), PD.ACUHelpMe)
              .Moves({.until = 0.7, .by = {70, 138}, .arc = 70, .fades = false}, Is(PD.ACUHelpMe));
      // Waits until the first kitten has also faded out, or both would be seen at once. The lambda
      // refers to the prop itself, not to the local name, so it stays valid after this function
      // returns.
      Add("kitten", {90, 8}).While([&kitten] { return !kitten.There() && kitten.opacity == 0; });
      break;
    }
    case 7:
      On("townhouse");
      Mark("broken-pane", {-22, -134}, PD.ACUW2A7Window1);
      On("townhouse-blue", 1);
      // The capture names rules itself because the builder is a temporary in AreaScene::Build: a
      // step that kept this would point to a dead builder by the time of the touch.
      Spot(townDoor.translated(50, 0)).OnTouch([&rules = rules] {
        return rules.Knock(SecretsMain::TownDoor);
      });
      // Just above the door of the blue house, whose top is at -68. Speaks measures from the thing
      // last taken, so it must follow that On.
      Speaks({24, -90});
      break;
    case 9: {
      const AreaProp& castle = On("castle").OnTouch(Once(PD.ACUCastleBreaker));
      // The hole follows the flag and outlasts a rebuild; the dust follows the castle's shows,
      // which rise with the touch itself.
      Add("castle-hole", {-90, 0}).While(Is(PD.ACUCastleBreaker));
      Dust({-90, -40}, castle.Shows(), 1.5);
      break;
    }
  }
}

void SceneBuilder::RedCanyon(int place) {
  switch (place) {
    case 1:
      On("adobe");
      Spot(adobeDoor).OnTouch(Always(PD.ACUNoManLand));
      Mark("broken-pane", {50, -46}, PD.ACUW3A1Window1);
      break;
    case 2: {
      const AreaProp& mountain = On("mesa").While(Not(PD.ACUTerraScraper)).OnTouch(Once(PD.ACUTerraScraper));
      // Stands at the foot of the mesa and takes its place: the two tests are opposites, so
      // exactly one of them holds.
      Add("mesa-cut").While(Is(PD.ACUTerraScraper));
      Dust({0, -150}, mountain.Shows(), 2.4);
      break;
    }
    case 5: {
      const AreaProp& sapling = On("sapling").While(Not(PD.ACUCanHeGrow)).OnTouch(Once(PD.ACUCanHeGrow));
      Add("apple-tree")
          .While(Is(PD.ACUCanHeGrow))
          .Moves({.until = 8, .first = 0.3, .fades = false}, sapling.Shows());
      break;
    }
    case 6:
      On("adobe", 1);
      // This step succeeds without changing the record. With no step at all, Touch would still
      // find the door but play no sound.
      Spot(adobeDoor).OnTouch([] { return true; });
      Mark("broken-pane", {-74, -46}, PD.ACUW3A6Window1);
      Mark("broken-pane", {50, -46}, PD.ACUW3A6Window2);
      Mark("broken-pane", {30, -118}, PD.ACUW3A6Window3, 0.7);
      On("adobe", 2);
      Spot(adobeDoor).OnTouch([&rules = rules] { return rules.Knock(SecretsMain::CanyonDoor); });
      Speaks({-16, -90});
      Mark("broken-pane", {-74, -46}, PD.ACUW3A6Window4);
      Mark("broken-pane", {50, -46}, PD.ACUW3A6Window5);
      break;
    case 8: {
      AreaProp& mountain = On("mesa", 1).OnTouch([&rules = rules] { return rules.PushMountain(); });
      // Makes AreaScene::Advance try the step again at each advance until Release, so one long
      // press pushes many times.
      mountain.held = true;
      // Read from the record at each call: a value of 0 gives 0.15, 0.5 gives 0.575 and 1 gives
      // the full height.
      mountain.height = [&PD = PD] { return std::lerp(0.15, 1.0, double{PD.ACUW3A8MoutainValue}); };
      break;
    }
    case 9:
      On("teepee", 2).OnTouch(Once(PD.ACUTeepeeeeee));
      Add("teepee-flap").While(Not(PD.ACUTeepeeeeee));
      Add("eyes", {-2, -20}).While(Is(PD.ACUTeepeeeeee));
      break;
  }
}

void SceneBuilder::WinterWood(int place) {
  // step has to set flag itself; the rest here only reads it, to hide the pine, topple it and show
  // the stump. On comes first, so that the stump is measured from the same pine's foot.
  const auto fell = [this](int pine, int32_t& flag, const AreaProp::Test& step) {
    On("pine", pine).While(Not(flag)).OnTouch(step).Moves(topple, Is(flag));
    Add("stump", {}, 0.8).While(Is(flag));
  };
  switch (place) {
    case 1:
      On("cabin");
      Spot({45, -233, 50, 90}).OnTouch(Always(PD.ACUAbandonned));
      Smoke({70, -240}, Is(PD.ACUAbandonned));
      break;
    case 4:
      fell(2, PD.ACULumberjackDream, Once(PD.ACULumberjackDream));
      break;
    case 5: {
      int32_t* const doors[] = {&PD.ACUW4A5Window1, &PD.ACUW4A5Window2};
      int32_t* const windows[] = {&PD.ACUW4A5Window3, &PD.ACUW4A5Window4};
      for (const int cabin : {0, 1}) {
        On("cabin", cabin);
        // Two doors and two windows share one counter, hence the 4.
        Mark("doorway", {-4, 0}, *doors[cabin]).OnTouch(OneOf(*doors[cabin], PD.ACUTheyIgnoreMe, 4, 5));
        // The shutter has no step. A touch on it goes to the open window at the same offset, which
        // Mark keeps in reach while it is still unseen.
        Add("shutter", {62, -46}).While(Not(*windows[cabin]));
        Mark("open-window", {62, -46}, *windows[cabin])
            .OnTouch(OneOf(*windows[cabin], PD.ACUTheyIgnoreMe, 4, 5));
      }
      break;
    }
    case 6: {
      int pine = 0;
      // The flags belong to the pines from left to right, so the picture needs at least five of
      // them, or On ends the program.
      for (int32_t* flag :
           {&PD.ACUW4A6Tree1, &PD.ACUW4A6Tree2, &PD.ACUW4A6Tree3, &PD.ACUW4A6Tree4, &PD.ACUW4A6Tree5})
        fell(pine++, *flag, OneOf(*flag, PD.ACUNotADreamAnymore, 5, 6));
      break;
    }
    case 7:
      On("long-house");
      // The windows stand at x = -120, 0 and 120. A shut window isn't there for its test, so
      // alwaysInReach is what lets a touch open it; window is captured by value because the loop
      // goes on.
      for (const int window : {0, 1, 2})
        Add("open-window", {120.0 * (window - 1), -48}, 1.45)
            .While([&rules = rules, window] { return rules.WindowOpen(window); })
            .OnTouch([&rules = rules, window] { return rules.ToggleWindow(window); })
            .alwaysInReach = true;
      break;
    case 9: {
      const AreaProp& observatory =
          On("observatory").OnTouch([&rules = rules] { return rules.LookThroughTelescope(); });
      // Sets out 3 seconds after the cue and crosses from x = 260 to 260 - 900 = -640.
      Effect("saucer", {260, -215}, {.from = 3, .until = 8, .by = {-900, 0}, .arc = -50, .sway = 8},
             observatory.Shows());
      break;
    }
  }
}

void SceneBuilder::EmberMarsh(int place) {
  // The start of the loop comes from the height, 1.7 for 170 and 1.2 for 120, so the two wisps of
  // an area don't bob together. A height below 240 keeps it under the 2.4 of the round. The 6
  // given to OneOf is two wisps in each of places 3, 5 and 7.
  const auto wisp = [this](double x, double height, int32_t& flag) {
    At(x);
    Add("wisp", {0, -height})
        .While(Not(flag))
        .OnTouch(OneOf(flag, PD.ACUGottaCatchThemAll, 6, 10))
        .Moves({.from = height / 100, .until = 2.4, .arc = 16, .sway = 7, .fades = false, .loops = true});
    Add("wisp-jar", {0, 6}).While(Is(flag));
  };
  switch (place) {
    case 1:
      On("mill:");
      Turns(Piece("sails", millHub), rules, SecretsMain::MarshMill, 20);
      break;
    case 2:
      On("crooked-house");
      Spot({-52, -70, 50, 76}).OnTouch(Always(PD.ACUGotUsedToIt));
      // Falls from -144 by 140, to 4 above the foot of the house. The cue is the flag, not the
      // shutter's shows.
      Loose(Add("shutter", {-13, -144}), PD.ACUW5A2Window1)
          .Moves({.until = 0.7, .by = {-30, 140}, .turn = -120, .gathers = true}, Is(PD.ACUW5A2Window1));
      break;
    case 3:
      wisp(640, 170, PD.ACUW5A3Caught1);
      wisp(1110, 120, PD.ACUW5A3Caught2);
      break;
    case 4:
      On("cloud-ladder:");
      // The ladder's pivot is left at the foot, so it falls over from there. The cloud comes after
      // it and hides its upper end.
      Loose(Piece("ladder"), PD.ACULadderToHeaven).Moves(topple, Is(PD.ACULadderToHeaven));
      Piece("cloud", {0, -290});
      break;
    case 5:
      wisp(780, 130, PD.ACUW5A5Caught3);
      wisp(1040, 160, PD.ACUW5A5Caught4);
      break;
    case 7:
      wisp(660, 165, PD.ACUW5A7Caught5);
      wisp(1070, 150, PD.ACUW5A7Caught6);
      break;
    case 9: {
      int brazier = 0;
      // The left flame goes with the leftmost brazier, as On counts from the left. The bowl comes
      // last, in front of glow and flame, and it alone takes the touch. flame is captured by
      // value, since the pointer is a loop variable.
      for (int32_t* flame : {&PD.ACUW5A9FlameLeft, &PD.ACUW5A9FlameRight}) {
        On("brazier:", brazier++);
        Piece("glow").While(Is(*flame));
        Piece("flame", {0, -80})
            .While(Is(*flame))
            .Moves({.first = 0.2, .sway = 12, .fades = false}, Is(*flame));
        Piece("bowl").OnTouch([&rules = rules, flame] { return rules.LightFlame(*flame); });
      }
      break;
    }
  }
}

// The steps of this world wait for one another across its areas. The seed in 9 lets the lotus in 2
// be taken; ACUChooseWithYourHeart, which goes with the crystals in 4, opens the obelisk in 6; its
// offering removes the boulder before the egg in 8, and the opened egg brings out the dragon in 9.
void SceneBuilder::LotusTerraces(int place) {
  const auto thunder = [this](QPointF offset, const AreaProp& cause) {
    Effect("bolt", offset, {.until = 1.5, .sway = 3}, cause.Shows(), 1.3);
  };
  switch (place) {
    case 2:
      On("lotus-pond:");
      // Comes before the lotus so as to stand behind it, and is seen just while the lotus can be
      // taken.
      Add("halo", {48, -46}).While([&PD = PD] { return PD.ACUBecomeARealRuzoza && !PD.ACUBeginningOfLife; });
      Loose(Piece("lotus", {48, -28}), PD.ACUBeginningOfLife)
          .OnTouch(Once(PD.ACUBeginningOfLife, Is(PD.ACUBecomeARealRuzoza)));
      break;
    case 4: {
      const AreaProp& monk = On("monk").OnTouch([&rules = rules] { return rules.Meditate(); });
      // The full part name is needed here: Piece would look for a lotus among the monk's pieces.
      Add("lotus-pond:lotus", {-48, -14}).While(Is(PD.ACUMeditationAboutLife));
      Speaks({-52, -104});
      On("crystals:");
      int colour = 0;
      for (const char* crystal : {"red", "blue", "yellow", "green"}) {
        // Raised before it is captured, so red is 1, blue 2, yellow 3 and green 4.
        ++colour;
        AreaProp& prop =
            Piece(crystal).OnTouch([&rules = rules, colour] { return rules.ChooseCrystal(colour); });
        // Once a choice is made, the chosen crystal is missing from the row, while the others stay
        // as long as CrystalsShown holds.
        prop.While([&rules = rules, &PD = PD, colour] {
              return rules.CrystalsShown() &&
                     !(PD.ACUChooseWithYourHeart && PD.ACUCrystalColorChoice == colour);
            })
            .Moves({.by = {0, -150}}, prop.Shows());
      }
      // The monk gives the cue, but the crystals were taken last, so the bolt is measured from
      // their foot.
      thunder({0, -10}, monk);
      break;
    }
    case 6: {
      const AreaProp& obelisk =
          On("obelisk").OnTouch(Once(PD.ACUOfferingToTheGods, Is(PD.ACUChooseWithYourHeart)));
      Add("gem", {0, -176}).While(Is(PD.ACUOfferingToTheGods));
      thunder({0, -170}, obelisk);
      break;
    }
    case 8: {
      On("nest-cave:");
      const AreaProp& egg = Piece("egg")
                                .While([&PD = PD] { return PD.ACUOfferingToTheGods && !PD.ACUANewLife; })
                                .OnTouch(Once(PD.ACUANewLife));
      Add("eggshell", {0, -8}).While(Is(PD.ACUANewLife));
      Piece("nest");
      // Added after egg and nest and so in front of them. It has no step, and the egg is not there
      // before the offering, so a touch on it changes nothing in the record.
      Add("boulder", {0, 12}, 1.25).While(Not(PD.ACUOfferingToTheGods));
      Dragon({0, -20}, 110)
          .Briefly()
          .Moves({.until = 3, .by = {520, -260}, .first = 0.6, .sway = 10, .gathers = true}, egg.Shows());
      break;
    }
    case 9: {
      At(590);
      Loose(Add("seed", {0, 6}), PD.ACUBecomeARealRuzoza);
      At(800);
      AreaProp& dragon = Dragon({0, 10}, 200).OnTouch(Once(PD.ACUBeFriendWithLife));
      dragon.While([&PD = PD] { return PD.ACUANewLife && !PD.ACUBeFriendWithLife; })
          .Moves({.until = 5, .by = {-420, 60}, .arc = 170, .last = 0.6, .sway = 12}, dragon.Shows());
      break;
    }
  }
}

void SceneBuilder::CoconutCoast(int place) {
  // The caller decides when a shot counts; ball and blast both follow the gun's shows and so go
  // off together.
  const auto cannon = [this](int which, const AreaProp::Test& step) {
    const AreaProp& gun = On("cannon", which).OnTouch(step);
    Effect("ball", {70, -66}, {.until = 1.3, .by = {620, 30}, .arc = 190, .last = 0.5}, gun.Shows());
    Effect("blast", {84, -68}, flash, gun.Shows(), 0.8);
  };
  switch (place) {
    case 1:
      At(850);
      Loose(Add("conch", {0, 8}), PD.ACUBudgetFriendlyActivity);
      break;
    case 5: {
      const AreaProp& boat = On("boat:", 1).OnTouch(InTurn(rules, PD.ACUWavinFlag, SecretsMain::wholeVisit));
      Piece("flag", {0, -256}).Moves({.until = 6, .sway = 28, .fades = false}, boat.Shows());
      break;
    }
    case 7: {
      const AreaProp& volcano = On("volcano").OnTouch(Always(PD.ACUSinCity));
      // x is both the distance and the turn, so embers thrown to the left spin the other way from
      // those thrown to the right.
      for (const double x : {-260, -130, 90, 230})
        Effect("ember", {0, -255}, {.until = 1.5, .by = {x, 220}, .arc = 170, .turn = x}, volcano.Shows());
      Effect("blast", {0, -265}, flash, volcano.Shows(), 1.3);
      break;
    }
    case 8:
      for (const int which : {0, 1}) cannon(which, Always(PD.ACUCannonball));
      break;
    case 9: {
      AreaProp& ship = On("warship");
      ship.Moves({.until = 6, .sway = 4, .fades = false}, ship.Shows());
      for (const int which : {0, 1})
        cannon(which, [&ship, salute = InTurn(rules, PD.ACUPeaceAndLove, SecretsMain::wholeVisit)] {
          ship.shows += salute();
          return true;
        });
      break;
    }
  }

  // The row number is the index into ACUCoconutsPicked, so a change of order would swap which
  // coconuts count as picked. The 12 given to OneOf is the number of rows.
  static constexpr struct {
    int place;
    double x;
  } coconuts[] = {{1, 690}, {2, 700}, {3, 840}, {3, 1120}, {4, 600}, {4, 1130},
                  {5, 690}, {6, 820}, {7, 660}, {7, 770},  {8, 700}, {9, 670}};
  for (size_t id = 0; id < std::size(coconuts); ++id) {
    if (coconuts[id].place != place) continue;
    At(coconuts[id].x);
    Loose(Add("coconut", {0, 8}), PD.ACUCoconutsPicked[id])
        .OnTouch(OneOf(PD.ACUCoconutsPicked[id], PD.ACUCoconutsParadise, 12, 15));
  }
}

// The steps here build on one another: the lever in 2 lets the wire in 4 be mended, and that lets
// the conveyor in 5 run. The rocket in 9 waits for the train in 7 to be stoked to 5.
void SceneBuilder::IronWorks(int place) {
  const AreaProp::Test trainRuns = [&PD = PD] { return PD.ACUTheStokerMethod >= 5; };
  switch (place) {
    case 2: {
      On("fan:", 1);
      Piece("blades", {0, -166}).Spins([&PD = PD] { return PD.ACUGustOfWind ? 300 : 0; });
      At(1090);
      Add("lever").While(Not(PD.ACUGustOfWind)).OnTouch(Once(PD.ACUGustOfWind));
      Add("lever-pulled").While(Is(PD.ACUGustOfWind));
      // Last, so that it covers the lower end of the lever in both positions.
      Add("lever-base");
      break;
    }
    case 4: {
      On("power-pole");
      const AreaProp& cut = Add("wire-cut", {150, -226})
                                .While(Not(PD.ACUGetTheFactoryReady))
                                .OnTouch(Once(PD.ACUGetTheFactoryReady, Is(PD.ACUGustOfWind)));
      // The pieces follow each other at steps of 300, the first where the cut wire hung.
      for (const double x : {150, 450, 750}) Add("wire", {x, -226}).While(Is(PD.ACUGetTheFactoryReady));
      Effect("blast", {150, -190}, flash, cut.Shows());
      break;
    }
    case 5: {
      const AreaProp& belt =
          On("conveyor").OnTouch(InTurn(rules, PD.ACURebbotTheSupplyLine, 10, Is(PD.ACUGetTheFactoryReady)));
      // Crates set out 2 seconds apart and take 4 each; the last ends at 6 + 4 = 10, the time that
      // InTurn asks for.
      for (const double start : {0, 2, 4, 6})
        Effect("crate", {-180, -62}, {.from = start, .until = start + 4, .by = {400, 0}}, belt.Shows());
      break;
    }
    case 7:
      On("train").OnTouch([&rules = rules] { return rules.Stoke(); });
      // trainRuns is a local and has to be copied into the test, which is called long after this
      // function has returned.
      Smoke({-122, -160}, [&rules = rules, trainRuns] { return rules.Stoking() || trainRuns(); });
      break;
    case 9: {
      On("rocket:");
      // Ship and exhaust share this move and one cue, so the flame stays under the ship. Its 18
      // seconds are also what InTurn asks for.
      const PropMove liftOff{.from = 1, .until = 7, .by = {0, -760}, .gathers = true, .back = 18};
      AreaProp& ship = Piece("ship").OnTouch(InTurn(rules, PD.ACUVisitingTheStars, 18, trainRuns));
      ship.Moves(liftOff, ship.Shows());
      Effect("exhaust", {}, liftOff, ship.Shows(), 1.3);
      Dust({0, -10}, ship.Shows(), 2);
      break;
    }
  }
}

void SceneBuilder::FarPlanet(int place) {
  const auto beacon = [this](bool& lit) {
    On("beacon:").OnTouch(Once(lit));
    Piece("light", {0, -236}).While(Is(lit)).Moves({.first = 0.2, .fades = false}, Is(lit));
  };
  switch (place) {
    case 1: {
      AreaProp& lander = On("lander").OnTouch(Once(PD.ACUISayWeTakeItOffAnd, Is(PD.ACUTacticalNukeIncoming)));
      lander.Moves({.until = 2.5, .arc = 90, .sway = 4, .fades = false}, lander.Shows());
      break;
    }
    case 2: {
      const AreaProp& truck = On("missiles:").OnTouch(InTurn(rules, PD.ACUGiveThemHell, 10.5));
      Piece("missiles").Moves({.until = 2, .by = {260, -560}, .gathers = true, .back = 10.5}, truck.Shows());
      Dust({0, -50}, truck.Shows());
      // The blasts start at 2.5, 3 and 3.5, after the missiles' own move has ended at 2, each 130
      // further right and 20 lower than the one before.
      for (const double i : {0, 1, 2})
        Effect("blast", {-320 + 130 * i, -190 + 20 * i},
               {.from = 2.5 + i / 2, .until = 3.5 + i / 2, .first = 0.2}, truck.Shows());
      break;
    }
    case 3:
    case 5:
    case 7:
      // Places 3, 5 and 7 give the indices 0, 1 and 2.
      beacon(PD.ACUBeacons[(place - 3) / 2]);
      break;
    case 4: {
      // Planet, embers and blast all follow this one count, so they play together whatever raised
      // it. The planet's step returns false, since its show comes from the count and not from the
      // touch.
      const AreaProp::Value explosions = [&rules = rules] { return rules.Explosions; };
      At(740);
      Add("planet", {0, -165})
          .OnTouch([&rules = rules] {
            rules.StartNukeExplosion();
            return false;
          })
          .Moves({.until = 0.6, .last = 1.3, .back = 8}, explosions);
      // Five directions 72 degrees apart fill the circle, each 260 long: 0 gives (260, 0), 72
      // about (80, -247), which is upward.
      for (const double turn : {0, 72, 144, 216, 288})
        Effect("ember", {0, -165},
               {.from = 0.4, .until = 7, .by = QLineF::fromPolar(260, turn).p2(), .turn = 400}, explosions,
               1.5);
      Effect("blast", {0, -165}, {.until = 3, .turn = 40, .first = 0.3}, explosions, 2.6);
      On("silo:");
      AreaProp& rocket = Piece("rocket", {0, -120}).OnTouch([&rules = rules] { return rules.LaunchNuke(); });
      // The flight ends at -120 - 45 = -165, the same offset in height that the planet has.
      rocket.Moves(
          {.until = 6, .by = {-240, -45}, .arc = 70, .turn = -100, .last = 0.15, .gathers = true, .back = 14},
          rocket.Shows());
      Dust({0, -30}, rocket.Shows(), 1.6);
      break;
    }
    case 6:
      for (const int which : {0, 1, 2}) {
        // A reference into the record, so that each terraformer reads and sets its own flag.
        bool& saved = PD.ACUWomenAndChildrenFirst[which];
        On("terraformer", which)
            .While(Not(saved))
            .OnTouch(Once(saved))
            .Moves({.until = 3, .by = {0, -520}, .gathers = true}, Is(saved));
        Dust({0, -10}, Is(saved));
      }
      break;
    case 9:
      On("breach")
          .While(Is(PD.ACUThisIsIt))
          .Moves({.until = 2.5, .first = 0.4, .sway = 3, .fades = false}, Is(PD.ACUThisIsIt));
      // A smaller breach at the same foot until the flag is set; the full one then replaces it.
      Add("breach", {}, 0.4).While(Not(PD.ACUThisIsIt));
      break;
  }
}
