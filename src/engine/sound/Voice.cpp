#include "engine/sound/Voice.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <fcntl.h>
#include <unistd.h>

#include "engine/object/Log.h"

static constexpr int MostVoices = 48;
static constexpr int FadeTime = 200;  // milliseconds
static std::array<bool, MostVoices> taken{};

// Hides stderr while opening the device: without one, the system's sound library prints many lines. The caller logs a
// single one.
static bool Open() {
  const int errors = dup(STDERR_FILENO), nowhere = open("/dev/null", O_WRONLY | O_CLOEXEC);
  dup2(nowhere, STDERR_FILENO);
  const bool isOpen = Mix_OpenAudio(48000, MIX_DEFAULT_FORMAT, 2, 1024) == 0;
  dup2(errors, STDERR_FILENO);
  close(errors);
  close(nowhere);
  return isOpen;
}

void Voice::OpenDevice() {
  static const bool opened = [] {
    if (!Open()) {
      Log(LogLevel::Info, std::string("There is no sound device, so all is silent: ") + Mix_GetError());
      SDL_QuitSubSystem(SDL_INIT_AUDIO);
      SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
      if (!Open()) return false;
    }
    Mix_AllocateChannels(MostVoices);
    return true;
  }();
  if (!opened) Log(LogLevel::Warning, "Sounds can't be read without a device");
}

// A channel isn't free while an ended voice still fades out on it.
static int FreeChannel() {
  for (int channel = 0; channel < MostVoices; ++channel) {
    if (!taken[std::size_t(channel)] && !Mix_Playing(channel)) return channel;
  }
  return -1;
}

Voice::Voice(const SoundClip& clip, bool loops, float volume) : chunk(clip.chunk), channel(FreeChannel()) {
  if (channel < 0) return;
  taken[std::size_t(channel)] = true;
  SetVolume(volume);
  Mix_PlayChannel(channel, chunk.get(), loops ? -1 : 0);
}
Voice::~Voice() {
  if (channel < 0) return;
  // An abrupt end clicks, so the voice fades out. Paused or silent channels would never finish a fade.
  if (Mix_Paused(channel) || !Mix_FadeOutChannel(channel, FadeTime)) Mix_HaltChannel(channel);
  taken[std::size_t(channel)] = false;
}

void Voice::SetVolume(float volume) {
  if (channel >= 0) Mix_Volume(channel, int(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME)));
}
void Voice::SetPaused(bool paused) {
  if (channel >= 0) {
    if (paused) {
      Mix_Pause(channel);
    } else {
      Mix_Resume(channel);
    }
  }
}
