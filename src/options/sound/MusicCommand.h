#pragma once
#include "core/commands/TypedBaseCommand.h"

class SoundSource;

// Plays the music of menus and venue games, and fades it in and out. One instance lasts for the whole run.
class MusicCommand final : public TypedBaseCommand<MusicCommand> {
 public:
  enum class MusicMode { None, UI, VelMora };

  static MusicCommand* Create();  // or returns the existing instance
  static MusicCommand* Instance() { return *instance; }

  void PlayMusic(MusicMode mode);         // ignored while another track is about to start; only noted if music is off
  void StopMusic();                       // fades out
  void StopAndFadeMusic(MusicMode next);  // fades out, then plays `next`
  void EndMusic();                        // stops at once
  void FollowOption();                    // call after the music option has changed
  void SetVolume(float volume);
  bool IsPlaying() const;
  bool IsProcessingFadeOut() const { return fadeOut && !fadeOut->HasEnded(); }

 private:
  void Created() override;
  void Started() override;
  Routine Begin();
  void SetMusicMode(MusicMode mode);
  void StartFadeOut();
  Routine FadeOut();

  Ref<SoundSource> audioSource;
  Ref<::Run> fadeOut;
  MusicMode loaded = MusicMode::None, fadeTo = MusicMode::None;
  MusicMode wanted = MusicMode::None;  // for the current screen, even if music is off

  static inline ProcessWide<Weak<MusicCommand>> instance;
};
