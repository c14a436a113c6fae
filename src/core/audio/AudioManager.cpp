/*
 * Plays sounds and music by name through Output and keeps the volumes in PD. Frame drives it: it
 * moves the fade on, sends the volumes to the mixer and calls NextZik once a theme's length has
 * passed. The volume setters change PD alone, so the mixer hears of it at the next SetVolumes.
 * Whack music pauses the theme, which fades back in afterwards.
 */
#include "AudioManager.h"

#include <algorithm>

#include "Tune.h"
#include "Wiring.h"

namespace {

constexpr int themes = 7;
constexpr float fadeSeconds = 4.5f;
constexpr int volumeAfterMute = 25;

const Tune* Find(const QString& name) {
  const Tune* tune = FindTune(name);
  if (!tune) qWarning("Sound: %s not found!", qUtf8Printable(name));
  return tune;
}

}  // namespace

void AudioManager::Frame(float seconds) {
  // After a pause this climbs from 0 to 1 in 4.5 seconds, so 0.9 seconds bring back a fifth.
  fade = std::min(1.f, fade + seconds / fadeSeconds);
  SetVolumes();

  if (NextMusic < 0 || Wiring::PlaylistWaits(GM)) return;
  currentZiktime += seconds;
  if (currentZiktime >= deltaNextZik) NextZik();
}

void AudioManager::SetVolumes() {
  const float music = PD.MusicMuted ? 0 : PD.CurrentMusicVolume / 100.f;
  Output.SetVolume(Mixer::Sounds, PD.SoundMuted ? 0 : PD.CurrentSoundVolume / 100.f);
  Output.SetVolume(Mixer::Music, fade * music);
  Output.SetVolume(Mixer::WhackMusic, 2 * music);
}

void AudioManager::PlaySound(const QString& name) {
  if (const Tune* tune = Find(name)) Output.Play(Mixer::Sounds, *tune);
}

void AudioManager::PlayMusic(const QString& name) {
  const Tune* tune = Find(name);
  if (!tune) return;
  deltaNextZik = tune->length;
  fade = 1;
  // Must come before Play, because a new player starts at the volume its channel has at that
  // moment.
  SetVolumes();
  Output.Play(Mixer::Music, *tune);
}

void AudioManager::PlayList() {
  if (MusicRunning) return;
  MusicRunning = true;
  if (PD.WorldSelected < 1) return;
  // NextZik adds one first: world 1 gives -1 and so Theme1, world 9 is cut to 7, gives 5 and so
  // Theme7.
  NextMusic = std::min(PD.WorldSelected, themes) - 2;
  NextZik();
}

void AudioManager::NextZik() {
  NextMusic = (NextMusic + 1) % themes;
  currentZiktime = 0;
  PlayMusic(QStringLiteral("Theme%1").arg(NextMusic + 1));
}

void AudioManager::PlayWhackMusic() {
  const Tune* tune = PD.MusicMuted ? nullptr : Find(QStringLiteral("WhackMusic"));
  if (!tune) return;
  Output.Play(Mixer::WhackMusic, *tune);
  whackPlaying = true;
  PauseCurrentMusic();
}

void AudioManager::StopWhackMusic() {
  // Also when the music was muted during the game.
  if (!whackPlaying) return;
  Output.Stop(Mixer::WhackMusic);
  whackPlaying = false;
  ContinueCurrentMusic();
}

void AudioManager::PauseCurrentMusic() {
  Output.Pause(Mixer::Music);
}

void AudioManager::ContinueCurrentMusic() {
  // Sent to the mixer before Resume, or the first moments would sound at the old volume.
  fade = 0;
  SetVolumes();
  Output.Resume(Mixer::Music);
}

bool AudioManager::SoundMuted() const {
  return PD.SoundMuted != 0;
}
bool AudioManager::MusicMuted() const {
  return PD.MusicMuted != 0;
}

void AudioManager::ChangeVolume(int volume) {
  PD.CurrentSoundVolume = std::clamp(volume, 0, 100);
  PD.SoundMuted = PD.CurrentSoundVolume == 0;
}

void AudioManager::ChangeVolumeMusic(int volume) {
  PD.CurrentMusicVolume = std::clamp(volume, 0, 100);
  PD.MusicMuted = PD.CurrentMusicVolume == 0;
}

void AudioManager::ClickMute() {
  // The volume from before the mute isn't kept: unmuting gives 25.
  ChangeVolume(SoundMuted() ? volumeAfterMute : 0);
}
void AudioManager::ClickMuteMusic() {
  ChangeVolumeMusic(MusicMuted() ? volumeAfterMute : 0);
}

void AudioManager::MuteAll() {
  ChangeVolume(0);
  ChangeVolumeMusic(0);
}
