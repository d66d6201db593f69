#pragma once
#include "core/commands/TypedBaseCommand.h"

class SoundSource;

// The music behind menus and venue games. There is one for the whole run; it comes and goes in some seconds.
class MusicCommand final : public TypedBaseCommand<MusicCommand> {
 public:
  enum class MusicMode { None, UI, VelMora };

  static MusicCommand* Create();  // or the one there is
  static MusicCommand* Instance() { return *instance; }

  void PlayMusic(MusicMode mode);         // unless another track is on its way, or the player wants none
  void StopMusic();                       // fades
  void StopAndFadeMusic(MusicMode next);  // and then plays that
  void EndMusic();                        // at once
  void FollowOption();                    // the player has switched it on or off, maybe where there is none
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
  MusicMode wanted = MusicMode::None;  // here, whatever the option says

  static inline ProcessWide<Weak<MusicCommand>> instance;
};
