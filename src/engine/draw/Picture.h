#pragma once
#include <cstddef>
#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"

// Pixels in memory: 8 bits each of red, green, blue and alpha, row by row from the top. Plain data, so a worker may
// decode one.
class Picture {
 public:
  static constexpr int MaxSide = 8192;

  Picture() = default;
  Picture(int width, int height, const Color& fill = colors::None);  // throws when a side is not 1 to MaxSide

  // Decodes PNG or JPEG; empty if the file is neither, damaged, or larger than the limit.
  static Picture Decode(std::span<const std::byte> file);
  static Picture Decode(std::string_view file) { return Decode(std::as_bytes(std::span(file))); }
  // From raw rows without padding; empty if there are too few bytes. A single channel becomes the alpha of white
  // pixels.
  static Picture FromBytes(int width, int height, int channels, std::span<const std::byte> bytes);

  int Width() const { return width; }
  int Height() const { return height; }
  bool IsEmpty() const { return pixels.empty(); }
  const std::uint32_t* Data() const { return pixels.data(); }  // red in the lowest byte
  std::uint32_t* Data() { return pixels.data(); }

  Color At(int x, int y) const;  // outside: the nearest pixel
  void Set(int x, int y, const Color& color);
  // Interpolates between the four nearest pixels. The picture reaches from 0 to 1 in both directions.
  Color Sample(float u, float v) const;
  Picture Resampled(int newWidth, int newHeight) const;          // smooth, also when it gets much smaller
  Picture Cut(int x, int y, int cutWidth, int cutHeight) const;  // parts outside the picture are transparent

  enum class Alpha { Keep, Drop };
  std::vector<std::byte> EncodePng(Alpha alpha = Alpha::Keep) const;
  std::vector<std::byte> EncodeJpeg(int quality = 90) const;

  bool operator==(const Picture&) const = default;

 private:
  int width = 0, height = 0;
  std::vector<std::uint32_t> pixels;
};
