#pragma once
#include <filesystem>

#include "engine/draw/Picture.h"
#include "engine/object/Clock.h"
#include "engine/object/Component.h"

// While enabled, saves each frame of the camera on the same object as a numbered image, in a new folder among the
// player's files. Game time advances by a fixed step per frame, however long the writing takes.
class FrameCaptureTemporal final : public Component {
 public:
  int frameRate = 30;
  int samples = 8;           // renderings per frame, shifted by fractions of a pixel and blended
  bool supersample = false;  // renders at twice the size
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

// Sets the speed of game time while enabled
class TimeScale final : public Component {
 public:
  float setTimeScale = 1;
  void Update() override { Clock::SetTimeScale(setTimeScale); }
};
