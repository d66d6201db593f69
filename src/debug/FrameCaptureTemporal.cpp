#include "debug/FrameCaptureTemporal.h"

#include <fstream>
#include <glm/gtc/matrix_transform.hpp>

#include "core/logging/DebugUtils.h"
#include "engine/data/DateTime.h"
#include "engine/data/Format.h"
#include "engine/draw/Camera.h"
#include "engine/draw/RenderTarget.h"
#include "engine/files/UserFiles.h"
#include "engine/object/GameObject.h"

// Mirrors the digits of a number at the point, which spreads consecutive numbers evenly between 0 and 1.
static float RadicalInverse(int number, int base) {
  float inverse = 0, place = 1;
  for (; number > 0; number /= base) inverse += float(number % base) * (place /= float(base));
  return inverse;
}

void FrameCaptureTemporal::Enabled() {
  folder = UserFiles::Folder() / ToText(DateTime::Now(), "yyyy-MM-dd-HH-mm-ss-ffff");
  frameCount = 0;
  Clock::SetCaptureFrameRate(std::clamp(frameRate, 1, 120));
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  if (error) return GiveUp(folder);
  Log(LogLevel::Info, "Recording into " + folder.string());
}

void FrameCaptureTemporal::GiveUp(const std::filesystem::path& path) {
  DebugUtils::LogError("Can't write " + path.string());
  SetEnabled(false);
}

void FrameCaptureTemporal::LateUpdate() {
  const auto png = Capture().EncodePng();
  const auto path = folder / Format("{0:D06}.png", {frameCount++});
  std::ofstream file(path, std::ios::binary);
  if (!file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size())).flush()) GiveUp(path);
}

Picture FrameCaptureTemporal::Capture() {
  Camera& camera = *gameObject->Find<Camera>();
  const Vector2 size = camera.PixelSize();
  const int scale = supersample ? 2 : 1, width = int(size.x), height = int(size.y);
  const Matrix4 lens = camera.Projection();
  const auto ownTarget = std::exchange(camera.target, New<RenderTarget>(width * scale, height * scale));

  samples = std::clamp(samples, 1, 16);
  Picture blended(width * scale, height * scale);
  std::vector<int> sums(std::size_t(blended.Width()) * std::size_t(blended.Height()) * 4);
  for (int i = 0; i < samples; ++i) {
    const Vector2 jitter = Vector2(RadicalInverse(i, 2), RadicalInverse(i, 3)) * 2.0f / size;
    camera.SetProjection(glm::translate(Matrix4(1), Vector3(-jitter, 0)) * lens);
    camera.Render();
    const Picture drawn = camera.target->Read();
    const auto* bytes = reinterpret_cast<const std::uint8_t*>(drawn.Data());
    for (int& sum : sums) sum += *bytes++;
  }
  camera.ResetProjection();
  camera.target = ownTarget;

  auto* bytes = reinterpret_cast<std::uint8_t*>(blended.Data());
  for (const int sum : sums) *bytes++ = std::uint8_t((sum + samples / 2) / samples);
  return supersample ? blended.Resampled(width, height) : blended;
}
