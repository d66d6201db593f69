#pragma once
#include <filesystem>

#include "engine/draw/Picture.h"
#include "engine/object/Clock.h"
#include "engine/object/Component.h"

// While it is switched on, writes what the camera on its object sees as numbered pictures into a new folder among the
// player's files. The game's time then passes by the same step in every frame, however long the writing takes.
class FrameCaptureTemporal final : public Component {
 public:
  int frameRate = 30;
  int samples = 8;           // drawings of each frame, a part of a pixel apart, which are blended
  bool supersample = false;  // drawn twice as large
  const std::filesystem::path& Folder() const { return folder; }

 private:
  void Enabled() override;
  void Disabled() override { Clock::SetCaptureFrameRate(0); }
  void LateUpdate() override;
  Picture Capture();
  void GiveUp(const std::filesystem::path& path);

  std::filesystem::path folder;
  int frameCount = 0;
};

// Holds the game's time at another speed while it is switched on.
class TimeScale final : public Component {
 public:
  float setTimeScale = 1;
  void Update() override { Clock::SetTimeScale(setTimeScale); }
};
