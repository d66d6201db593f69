/*
 * Packs a painted picture into bytes: ToPng builds a PNG of three chunks, ToDepthFile a deflated
 * block of numbers. Both write their numbers through AddNumber, highest byte first.
 */
#include "course/Encode.h"

#include <zlib.h>

#include "engine/data/Zlib.h"

namespace {

constexpr int kDepthSteps = 1024;  // a foot

void AddNumber(std::string& bytes, std::uint32_t number) {
  for (int shift = 24; shift >= 0; shift -= 8) bytes += static_cast<char>(number >> shift);
}

// The length counts the data alone, but the checksum covers name and data, so these two are joined
// first.
void AddChunk(std::string& png, const std::string& name, const std::string& data) {
  AddNumber(png, static_cast<std::uint32_t>(data.size()));
  const std::string chunk = name + data;
  png += chunk;
  AddNumber(png, static_cast<std::uint32_t>(
                     crc32(0, reinterpret_cast<const Bytef*>(chunk.data()), static_cast<uInt>(chunk.size()))));
}

}  // namespace

std::string ToPng(int width, int height, const std::vector<std::uint8_t>& colors) {
  constexpr char kDifferenceToLeft = 1;
  const auto row = 3 * static_cast<std::size_t>(width);
  std::string filtered;
  filtered.reserve((row + 1) * static_cast<std::size_t>(height));
  for (std::size_t start = 0; start < colors.size(); start += row) {
    filtered += kDifferenceToLeft;
    for (std::size_t i = 0; i < row; ++i) {
      // The difference wraps at 256: 10 after 250 is stored as 16, and the reader's 250 + 16 gives
      // 10 again. The first pixel has no left neighbour and is stored as it is.
      filtered += static_cast<char>(colors[start + i] - (i < 3 ? 0 : colors[start + i - 3]));
    }
  }
  std::string png = "\x89PNG\r\n\x1a\n", header;
  AddNumber(header, static_cast<std::uint32_t>(width));
  AddNumber(header, static_cast<std::uint32_t>(height));
  header += {8, 2, 0, 0, 0};  // bits, red-green-blue, and the standard methods
  AddChunk(png, "IHDR", header);
  AddChunk(png, "IDAT", Deflate(filtered));
  AddChunk(png, "IEND", "");
  return png;
}

std::string ToDepthFile(const Picture& picture) {
  std::string bytes;
  bytes.reserve(4 * picture.depths.size() + 8);
  AddNumber(bytes, static_cast<std::uint32_t>(picture.width));
  AddNumber(bytes, static_cast<std::uint32_t>(picture.height));
  for (const float depth : picture.depths) {
    // 2.5 feet become 2560, in bytes ff 00 0a 00. `kSky` must stay below 16384 feet, the most that
    // 24 bits hold.
    AddNumber(bytes, 0xff000000u | static_cast<std::uint32_t>(std::min(depth, kSky) * kDepthSteps));
  }
  return Deflate(bytes);
}
