/*
 * `Play` drops a running loop and starts afresh, so two loops never overlap.
 */
#include "options/sound/AudioLooper.h"

#include "engine/object/Waits.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

void AudioLooper::Play() {
  Stop();
  StartRoutine(Loop());
}
Routine AudioLooper::Loop() {
  for (;;) {
    for (const Ref<SoundClip>& clip : audioClips) UiSounds::Play(clip);
    const Seconds rest(loopTime);
    // Waits at least one frame, so even a `loopTime` of 0 cannot block the game.
    do {
      co_await NextFrame();
    } while (rest.KeepWaiting());
  }
}
