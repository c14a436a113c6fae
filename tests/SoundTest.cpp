/*
 * Tests the game's sound by reading samples directly from a Mixer. SoundTest drives two clocks:
 * Advance moves the game on, with its playlist and fades, and reading Output moves the sound on.
 * Play keeps them in step, while tests that use Begins leave Output unread until then, so that the
 * music's first half second can be compared with a fresh mixer's. Loudness is judged by the
 * highest sample, clicks by the jump between neighbours.
 */
#include <gmock/gmock.h>

#include <algorithm>
#include <cmath>
#include <vector>

#include "AudioManager.h"
#include "Instrument.h"
#include "Logged.h"
#include "StillMachine.h"
#include "Tune.h"
#include "WreckAPotatoMain.h"

namespace {

float Highest(const std::vector<float>& samples) {
  float highest = 0;
  for (float sample : samples) highest = std::max(highest, std::abs(sample));
  return highest;
}

struct Heard {
  float highest = 0;  // of all samples
  float jump = 0;     // between one sample and the next
};

Heard Listen(Mixer& mixer, float seconds) {
  // Two channels lie interleaved, while Read counts pairs: one second is samplesPerSecond pairs
  // and twice as many floats.
  std::vector<float> samples(2 * static_cast<int>(seconds * samplesPerSecond));
  mixer.Read(samples.data(), static_cast<int>(samples.size() / 2));
  Heard heard{.highest = Highest(samples)};
  // The neighbour in the same channel is two samples back.
  for (size_t i = 2; i < samples.size(); ++i)
    heard.jump = std::max(heard.jump, std::abs(samples[i] - samples[i - 2]));
  return heard;
}

// Whether the mixer, not read before, gives exactly what this tune's beginning is at this volume.
bool Begins(Mixer& mixer, const char* name, float volume) {
  Mixer other;
  other.SetVolume(Mixer::Music, volume);
  other.Play(Mixer::Music, *FindTune(name));
  std::vector<float> heard(samplesPerSecond), expected(heard.size());
  mixer.Read(heard.data(), samplesPerSecond / 2);
  other.Read(expected.data(), samplesPerSecond / 2);
  // Two silent mixers would be equal as well, hence the second condition.
  return heard == expected && Highest(heard) > 0;
}

class SoundTest : public testing::Test {
 protected:
  SoundTest() {
    gm.PD.WorldSelected = 1;
    adm.ChangeVolume(50);
    adm.ChangeVolumeMusic(50);
    gm.Advance(0.02f);
  }

  // Lets the game and a loudspeaker go on together; the highest sample of all.
  float Play(float seconds) {
    float highest = 0;
    for (; seconds > 0; seconds -= 0.1f) {
      gm.Advance(0.1f);
      highest = std::max(highest, Listen(adm.Output, 0.1f).highest);
    }
    return highest;
  }

  GameManager gm{StillMachine()};
  AudioManager& adm = *gm.ADM;
};

TEST(Tunes, EveryNameThatTheGamePlaysSoundsWellInTheMix) {
  const char* const names[] = {
      "AudioEffectClickBuy1",
      "AudioEffectClickEquip",
      "AudioEffectClickMenu1",
      "AudioEffectClickMenu2",
      "AudioEffectClickQuest",
      "AudioEffectClickReincarnation",
      "AudioEffectCow",
      "AudioEffectDrinkPotion",
      "AudioEffectEnhancing",
      "AudioEffectOpenBackpack",
      "AudioEffectTrash",
      "AudioEffectTrashAll",
      "AudioEffectTravelMap",
      "AudioEffectTurnPage1",
      "AudioEffectWhreckCount",
      "AudioEffectHitPotatoWhack",
      "AudioEffectCombo",
      "UniqueAchievement",
      "StageWin",
  };
  for (const char* name : names) {
    SCOPED_TRACE(name);
    const Tune* tune = FindTune(name);
    ASSERT_TRUE(tune);
    Mixer mixer;
    mixer.SetVolume(Mixer::Sounds, 1);
    mixer.Play(Mixer::Sounds, *tune);
    // The first two seconds must be heard but leave room for other sounds; the next two show that
    // the tune has ended.
    const Heard heard = Listen(mixer, 2);
    EXPECT_GT(heard.highest, 0.1f);
    EXPECT_LT(heard.highest, 0.7f);
    EXPECT_LT(Listen(mixer, 2).highest, 0.01f) << "it doesn't end";
  }
}

TEST(Tunes, ThemesHaveThePlaylistsLengths) {
  const float lengths[] = {145, 133, 160, 145, 164, 164, 144};
  for (int i = 0; i < 7; ++i) {
    const Tune* tune = FindTune(QString("Theme%1").arg(i + 1));
    ASSERT_TRUE(tune);
    EXPECT_FLOAT_EQ(tune->length, lengths[i]);
    EXPECT_LT(tune->notes.back().at, tune->length);
  }
}

TEST_F(SoundTest, ThePlaylistBeginsWithTheWorldsTheme) {
  gm.PD.WorldSelected = 9;  // the last theme serves the last worlds
  adm.PlayList();
  EXPECT_TRUE(Begins(adm.Output, "Theme7", 0.5f));
}

TEST_F(SoundTest, ThePlaylistGoesRound) {
  gm.PD.WorldSelected = 7;
  adm.PlayList();
  gm.PD.WorldSelected = 2;
  adm.PlayList();  // another save is loaded: the music goes on
  // World 7's theme lasts 144 seconds. 143.9 and 0.2 pass that, the 10 of the whack game don't
  // count, and after the seventh theme comes the first.
  gm.Advance(143.9f);
  gm.WAP->TimerGoing = 1;
  gm.Advance(10);  // a whack game doesn't count
  gm.WAP->TimerGoing = 0;
  gm.Advance(0.2f);
  EXPECT_TRUE(Begins(adm.Output, "Theme1", 0.5f));
}

TEST_F(SoundTest, AfterTheWhackGameTheThemeFadesBackIn) {
  adm.PlayList();
  const float before = Play(3);
  adm.PlayWhackMusic();
  EXPECT_GT(Play(2), 0.05f);
  adm.StopWhackMusic();
  Play(1);  // what still rings
  // Just after the whack game the theme is still well below its earlier height; four seconds later
  // it must be nearly back.
  EXPECT_LT(Play(0.5f), 0.6f * before);
  Play(4);
  EXPECT_GT(Play(4), 0.8f * before);
}

TEST_F(SoundTest, AThemeThatBeginsDuringAnAdIsHeard) {
  adm.PlayList();
  adm.PauseCurrentMusic();
  // Theme1 lasts 145 seconds, and the playlist's clock goes on while the music is paused. The next
  // theme doesn't inherit the pause.
  gm.Advance(145);
  EXPECT_TRUE(Begins(adm.Output, "Theme2", 0.5f));
}

TEST_F(SoundTest, MutedMusicStaysSilentThroughAWhackGame) {
  adm.PlayList();
  adm.ClickMuteMusic();
  adm.PlayWhackMusic();
  Play(5);
  // Muted means exactly 0, once five seconds have passed for what still rings.
  EXPECT_EQ(Play(1), 0);
  adm.ClickMuteMusic();
  EXPECT_GT(Play(3), 0.01f) << "the theme wasn't paused";

  adm.PlayWhackMusic();
  Play(1);
  adm.ClickMuteMusic();
  Play(2);
  EXPECT_LT(Play(1), 0.001f) << "muted while it plays";
  adm.StopWhackMusic();
  adm.ClickMuteMusic();
  Play(5);
  EXPECT_GT(Play(3), 0.01f) << "the theme came back";
}

TEST_F(SoundTest, VolumesAndMuteArePartOfTheRecord) {
  adm.ChangeVolume(29);
  gm.Advance(1);
  EXPECT_EQ(adm.CurrentSoundVolume(), 29);
  adm.ChangeVolume(0);
  EXPECT_TRUE(adm.SoundMuted());
  // Unmuting from a volume of 0 gives 25 and not the earlier 29.
  adm.ClickMute();
  EXPECT_EQ(gm.PD.CurrentSoundVolume, 25);
  EXPECT_FALSE(adm.SoundMuted());

  adm.ClickMute();
  adm.MuteAll();  // must not wake what is muted
  EXPECT_TRUE(adm.SoundMuted());
  EXPECT_TRUE(adm.MusicMuted());
  adm.PlayList();
  adm.PlaySound("StageWin");
  EXPECT_EQ(Play(2), 0);
}

TEST_F(SoundTest, ASoundThatIsMissingIsNamedInTheLog) {
  const Logged log;
  // Names are matched with their capitals: StageWin exists, this doesn't.
  adm.PlaySound("stagewin");
  EXPECT_EQ(log.Text(), "Sound: stagewin not found!");
  EXPECT_EQ(Play(0.5f), 0);
}

TEST_F(SoundTest, WhatPlayedWithoutALoudspeakerIsNotHeardWhenOneComes) {
  adm.PlayClickBuy();
  // Stop discards the sound that nobody has read yet.
  adm.Output.Stop(Mixer::Sounds);
  EXPECT_EQ(Play(0.5f), 0);
}

TEST_F(SoundTest, AHeldButtonDoesNotTrillButEachWhackIsHeard) {
  for (const auto& [name, again] :
       {std::pair("AudioEffectClickBuy1", false), {"AudioEffectHitPotatoWhack", true}}) {
    Mixer mixer;
    mixer.SetVolume(Mixer::Sounds, 1);
    mixer.Play(Mixer::Sounds, *FindTune(name));
    const float first = Listen(mixer, 0.18f).highest;
    mixer.Play(Mixer::Sounds, *FindTune(name));
    // The second play comes 0.18 seconds after the first. If it is taken up, its height comes
    // close to the first again; if it is ignored, only the fading rest is heard.
    EXPECT_EQ(Listen(mixer, 0.18f).highest > 0.8f * first, again) << name;
  }
}

TEST_F(SoundTest, NothingClicks) {
  adm.PlayList();
  Play(4);
  float jump = 0;
  for (int i = 0; i < 40; ++i) {
    adm.PlayClickBuy();
    // Pausing and continuing take turns every 0.2 seconds, four rounds of 0.05, so that a change
    // can arrive while the one before is still fading.
    if (i % 8 == 0) adm.PauseCurrentMusic();
    if (i % 8 == 4) adm.ContinueCurrentMusic();
    gm.Advance(0.05f);
    jump = std::max(jump, Listen(adm.Output, 0.05f).jump);
  }
  EXPECT_LT(jump, 0.05f);
}

}  // namespace
