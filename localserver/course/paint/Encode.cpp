#include "course/paint/Encode.h"

#include <SDL_image.h>
#include <bit>
#include <cstdio>
#include <libdeflate.h>
#include <memory>
#include <numeric>
#include <stdexcept>

namespace localserver {

namespace {

void PutNumber(char* to, std::uint32_t number) {
  for (int i = 0; i < 4; ++i) to[i] = static_cast<char>(number >> (24 - 8 * i));
}

std::string BytesOf(std::size_t number) {
  std::string bytes(4, '\0');
  PutNumber(bytes.data(), static_cast<std::uint32_t>(number));
  return bytes;
}

std::string Chunk(const std::string& name, const std::string& data) {
  const std::string chunk = name + data;
  return BytesOf(data.size()) + chunk + BytesOf(libdeflate_crc32(0, chunk.data(), chunk.size()));
}

// Rounds to a two-thousandth of the depth, as more digits would only make the file large. Rounding away from the camera
// never lets the ground hide what lies on it.
std::uint32_t DepthCode(float depth) {
  constexpr int kStepsPerFoot = 1024, kKeptBits = 12;
  const auto exact = static_cast<std::uint32_t>(depth * kStepsPerFoot);
  return exact | ((1U << std::max(static_cast<int>(std::bit_width(exact)) - kKeptBits, 0)) - 1);
}

// A buffer for the longest possible file. Its unused part is never touched, so it takes no memory.
std::unique_ptr<char[]> RoomFor(std::size_t size) { return std::make_unique_for_overwrite<char[]>(size); }

}  // namespace

std::string DeflateQuickly(const std::string& bytes) {
  const std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> compressor(
      libdeflate_alloc_compressor(1), libdeflate_free_compressor);
  if (!compressor) throw std::bad_alloc();
  const std::size_t most = libdeflate_zlib_compress_bound(compressor.get(), bytes.size());
  const auto room = RoomFor(most);
  return {room.get(), libdeflate_zlib_compress(compressor.get(), bytes.data(), bytes.size(), room.get(), most)};
}

std::string ToJpeg(const Painting& painting) {
  constexpr int kQuality = 92;
  [[maybe_unused]] static const int loaded = IMG_Init(IMG_INIT_JPG);  // static: IMG_Init isn't thread-safe
  const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
      SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(painting.colors.data()), painting.width,
                                         painting.height, 24, 3 * painting.width, SDL_PIXELFORMAT_RGB24),
      SDL_FreeSurface);
  const std::size_t most = painting.colors.size() + 4096;
  const auto room = RoomFor(most);
  const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> file(SDL_RWFromMem(room.get(), static_cast<int>(most)),
                                                                SDL_RWclose);
  if (!surface || !file || IMG_SaveJPG_RW(surface.get(), file.get(), 0, kQuality) != 0)
    throw std::runtime_error(IMG_GetError());
  return {room.get(), static_cast<std::size_t>(SDL_RWtell(file.get()))};
}

std::string ToPng(int width, int height, const std::vector<std::uint8_t>& pixels) {
  constexpr char kDifferenceToLeft = 1, kColors = 2, kColorsAndOpacity = 6;
  const std::size_t row = pixels.size() / static_cast<std::size_t>(height),
                    channels = row / static_cast<std::size_t>(width);
  std::string filtered;
  filtered.reserve(pixels.size() + static_cast<std::size_t>(height));
  for (std::size_t start = 0; start < pixels.size(); start += row) {
    filtered += kDifferenceToLeft;
    for (std::size_t i = 0; i < row; ++i) {
      filtered += static_cast<char>(pixels[start + i] - (i < channels ? 0 : pixels[start + i - channels]));
    }
  }
  const std::string kind{8, channels == 4 ? kColorsAndOpacity : kColors, 0, 0, 0};  // eight bits, the standard methods
  return "\x89PNG\r\n\x1a\n" + Chunk("IHDR", BytesOf(width) + BytesOf(height) + kind) +
         Chunk("IDAT", DeflateQuickly(filtered)) + Chunk("IEND", "");
}

std::string ToDepthFile(const Painting& painting) {
  std::string bytes = BytesOf(painting.width) + BytesOf(painting.height);
  bytes.resize(8 + 4 * painting.depths.size());
  char* to = bytes.data() + 8;
  for (const float depth : painting.depths) {
    PutNumber(to, 0xff000000U | DepthCode(depth));
    to += 4;
  }
  return DeflateQuickly(bytes);
}

std::string ToBundle(const std::string& name, const std::string& file) {
  constexpr std::size_t kBlock = 512, kMode = 100, kSize = 124, kChecksum = 148, kKind = 156, kMagic = 257;
  std::string header(kBlock, '\0');
  const auto put = [&](std::size_t at, const std::string& text) { header.replace(at, text.size(), text); };
  put(0, name);
  put(kMode, "0000644");
  std::snprintf(&header[kSize], 12, "%011o", static_cast<unsigned>(file.size()));
  put(kChecksum, std::string(8, ' '));
  put(kKind, "0");
  put(kMagic, std::string("ustar\0"
                          "00",
                          8));
  std::snprintf(&header[kChecksum], 7, "%06o", std::accumulate(header.begin(), header.end(), 0U) & 0777777);
  return header + file + std::string((kBlock - file.size() % kBlock) % kBlock + 2 * kBlock, '\0');
}

}  // namespace localserver
