#pragma once

#include "Manager.h"
#include "Mixer.h"

// Sounds by name, the playlist of seven themes, and the player's volumes.
class AudioManager : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(SoundMuted, bool)
  SHOWN_MEMBER(CurrentSoundVolume, int, PD.CurrentSoundVolume)  // 0 … 100
  SHOWN(MusicMuted, bool)
  SHOWN_MEMBER(CurrentMusicVolume, int, PD.CurrentMusicVolume)

 public:
  using Manager::Manager;

  void Frame(float seconds) override;

  Q_INVOKABLE void PlaySound(const QString& name);
  void PlayMusic(const QString& name);
  void PlayClickBuy() { PlaySound(QStringLiteral("AudioEffectClickBuy1")); }
  void PlayClickReinc() { PlaySound(QStringLiteral("AudioEffectClickReincarnation")); }
  Q_INVOKABLE void PlayClickMenu1() { PlaySound(QStringLiteral("AudioEffectClickMenu1")); }
  void PlayClickEnhancing() { PlaySound(QStringLiteral("AudioEffectEnhancing")); }

  // Starts the music with the selected world's theme, once while the app runs.
  void PlayList();
  void NextZik();

  void PlayWhackMusic();
  void StopWhackMusic();
  // While an ad or the whack game has the ear.
  void PauseCurrentMusic();
  void ContinueCurrentMusic();

  Q_INVOKABLE void ChangeVolume(int volume);
  Q_INVOKABLE void ChangeVolumeMusic(int volume);
  Q_INVOKABLE void ClickMute();
  Q_INVOKABLE void ClickMuteMusic();
  // For a start in silence.
  void MuteAll();

  // What a loudspeaker plays.
  Mixer Output;

 private:
  void SetVolumes();

  int NextMusic = -1;        // the theme being played, from 0
  float currentZiktime = 0;  // seconds of it that have been played
  float deltaNextZik = 0;    // its length
  float fade = 1;            // the part of the music's volume that is back after a pause
  bool MusicRunning = false;
  bool whackPlaying = false;
};
