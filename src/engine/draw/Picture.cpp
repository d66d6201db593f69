/*
 * Decodes, changes and encodes pictures whose pixels are 32-bit numbers, with red in the lowest
 * byte and alpha in the highest, row by row from the top. Decode checks the size in the file's
 * header before SDL_image gets the file, then copies the rows without padding. Resampled builds on
 * Sample, which builds on At. EncodePng puts its file together directly, while EncodeJpeg goes
 * through SDL. Unreadable input gives an empty picture, but an impossible size makes the
 * constructor throw.
 */
#include "engine/draw/Picture.h"

#include <SDL_image.h>
#include <libdeflate.h>

#include "engine/data/Zlib.h"
#include "engine/draw/PictureSize.h"

static bool IsPossible(int width, int height) {
  return width >= 1 && height >= 1 && width <= Picture::MaxSide && height <= Picture::MaxSide;
}

Picture::Picture(int width, int height, const Color& fill) : width(width), height(height) {
  // Has to come before the product below, where a negative side would turn into a huge number.
  if (!IsPossible(width, height)) throw std::invalid_argument("a picture of an impossible size");
  pixels.assign(std::size_t(width) * std::size_t(height), fill.ToBytes());
}

namespace {
enum class Format { Unknown, Png, Jpeg };
struct Header {
  Format format = Format::Unknown;
  int width = 0, height = 0;
};
// Reads two bytes, the higher one first: 0x01 0x02 gives 258. Past the end it gives 0, which
// IsPossible refuses as a side.
int Number(std::span<const std::byte> file, std::size_t at) {
  return at + 2 <= file.size() ? int(file[at]) << 8 | int(file[at + 1]) : 0;
}

// Read before anything is decoded: a small file can claim a picture that fills the memory.
Header ReadHeader(std::span<const std::byte> file) {
  static constexpr std::string_view png = "\x89PNG\r\n\x1a\n";
  const std::string_view text(reinterpret_cast<const char*>(file.data()), file.size());
  // The first chunk of a PNG holds its size: four bytes of width from 16 on and four of height
  // from 20 on. The upper halves must be 0, and the lower halves are the sides.
  if (text.starts_with(png) && text.size() > 24) {
    if (Number(file, 16) != 0 || Number(file, 20) != 0) return {};  // a side of 65,536 or more
    return {Format::Png, Number(file, 18), Number(file, 22)};
  }
  if (!text.starts_with("\xff\xd8")) return {};
  // A JPEG is a row of segments, each with 0xff, a marker and usually a length. The loop walks
  // along them until one describes the frame, and gives up at a byte other than 0xff.
  for (std::size_t at = 2; at + 9 <= file.size() && file[at] == std::byte(0xff);) {
    const int marker = int(file[at + 1]);
    if (marker == 0xff) {  // padding
      ++at;
      continue;
    }
    // Three markers in this range don't begin a frame: 0xc4 brings Huffman tables, 0xc8 is
    // reserved and 0xcc is about arithmetic coding.
    const bool isFrame = marker >= 0xc0 && marker <= 0xcf && marker != 0xc4 && marker != 0xc8 && marker != 0xcc;
    // In a frame the height comes before the width, after the length and one byte of precision.
    if (isFrame) return {Format::Jpeg, Number(file, at + 7), Number(file, at + 5)};
    // The length counts its own two bytes but not the marker, so 16 moves on by 18. Even 0 moves
    // on by 2, so the loop comes to an end.
    at += 2 + std::size_t(Number(file, at + 2));
  }
  return {};
}

struct FreeSurface {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;
}  // namespace

// Looks at the header alone, so a size doesn't promise that the rest can be decoded.
PictureSize ReadPictureSize(std::string_view file) {
  const Header header = ReadHeader(std::as_bytes(std::span(file)));
  return IsPossible(header.width, header.height) ? PictureSize(header.width, header.height) : PictureSize();
}

Picture Picture::Decode(std::span<const std::byte> file) {
  const Header header = ReadHeader(file);
  if (header.format == Format::Unknown || !IsPossible(header.width, header.height)) return {};
  // SDL reads straight from `file` without a copy. The 1 in the next call makes SDL_image close
  // this source, even when loading fails.
  SDL_RWops* source = SDL_RWFromConstMem(file.data(), int(file.size()));
  const Surface decoded(IMG_LoadTyped_RW(source, 1, header.format == Format::Png ? "PNG" : "JPG"));
  // The decoder's own size is checked as well, because the copy below relies on it and not on the
  // header.
  if (!decoded || !IsPossible(decoded->w, decoded->h)) return {};
  Surface converted;
  if (decoded->format->format != SDL_PIXELFORMAT_RGBA32) {
    converted.reset(SDL_ConvertSurfaceFormat(decoded.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!converted) return {};
  }
  const SDL_Surface& rows = converted ? *converted : *decoded;
  Picture picture;
  picture.width = rows.w;
  picture.height = rows.h;
  picture.pixels.reserve(std::size_t(rows.w) * std::size_t(rows.h));  // avoids clearing the pixels before writing them
  for (int y = 0; y < rows.h; ++y) {
    // SDL may pad its rows, so the next one starts `pitch` bytes further on, which can be more
    // than four bytes per pixel.
    const auto* row = reinterpret_cast<const std::uint32_t*>(static_cast<const std::byte*>(rows.pixels) +
                                                             std::ptrdiff_t(y) * rows.pitch);
    picture.pixels.insert(picture.pixels.end(), row, row + rows.w);
  }
  return picture;
}

// Takes rows without padding, and ignores bytes beyond the last pixel. A single channel is alpha
// over white. With two or three, alpha is 255, and with two, blue is 0. The bytes 0x10 0x20 0x30
// become 0xff302010.
Picture Picture::FromBytes(int width, int height, int channels, std::span<const std::byte> bytes) {
  if (!IsPossible(width, height) || channels < 1 || channels > 4) return {};
  Picture picture(width, height);
  if (bytes.size() < picture.pixels.size() * std::size_t(channels)) return {};
  const std::byte* from = bytes.data();
  for (std::uint32_t& pixel : picture.pixels) {
    if (channels == 1) {
      pixel = 0xffffff | std::uint32_t(*from) << 24;
    } else {
      pixel = channels == 4 ? 0 : 0xff000000;
      for (int i = 0; i < channels; ++i) pixel |= std::uint32_t(from[i]) << 8 * i;
    }
    from += channels;
  }
  return picture;
}

Color Picture::At(int x, int y) const {
  if (IsEmpty()) return colors::None;
  // Places outside repeat the nearest edge pixel, which Sample relies on at the borders.
  x = std::clamp(x, 0, width - 1);
  y = std::clamp(y, 0, height - 1);
  const std::uint32_t pixel = pixels[std::size_t(y) * std::size_t(width) + std::size_t(x)];
  return Color::FromBytes(int(pixel & 255), int(pixel >> 8 & 255), int(pixel >> 16 & 255), int(pixel >> 24));
}
void Picture::Set(int x, int y, const Color& color) {
  if (x < 0 || y < 0 || x >= width || y >= height) return;
  pixels[std::size_t(y) * std::size_t(width) + std::size_t(x)] = color.ToBytes();
}

Color Picture::Sample(float u, float v) const {
  // Pixel centres lie at halves: in a width of 4, a `u` of 0.5 gives 1.5, midway between pixels 1
  // and 2. A `u` of 0 gives -0.5, which floor takes to -1 and At brings back to 0; a plain cast
  // would round it up instead.
  const float x = u * float(width) - 0.5f, y = v * float(height) - 0.5f;
  const int left = int(std::floor(x)), top = int(std::floor(y));
  const Color above = Mix(At(left, top), At(left + 1, top), x - float(left));
  const Color below = Mix(At(left, top + 1), At(left + 1, top + 1), x - float(left));
  return Mix(above, below, y - float(top));
}

Picture Picture::Resampled(int newWidth, int newHeight) const {
  if (IsEmpty()) return {};
  // Halving first lets every pixel count; four neighbours alone would skip most of a large picture.
  if (newWidth * 2 <= width && newHeight * 2 <= height) {
    Picture half(width / 2, height / 2);
    for (int y = 0; y < half.height; ++y) {
      for (int x = 0; x < half.width; ++x) {
        half.Set(x, y,
                 Mix(Mix(At(2 * x, 2 * y), At(2 * x + 1, 2 * y), 0.5f),
                     Mix(At(2 * x, 2 * y + 1), At(2 * x + 1, 2 * y + 1), 0.5f), 0.5f));
      }
    }
    // From 1000 to 200 it halves to 500 and 250, then samples, as 250 is less than twice the goal.
    // Halving an odd side leaves out its last row or column.
    return half.Resampled(newWidth, newHeight);
  }
  Picture picture(newWidth, newHeight);
  for (int y = 0; y < newHeight; ++y) {
    for (int x = 0; x < newWidth; ++x) {
      // The added halves aim at the centres of the new pixels; at an unchanged size these fall on
      // the old centres.
      picture.Set(x, y, Sample((float(x) + 0.5f) / float(newWidth), (float(y) + 0.5f) / float(newHeight)));
    }
  }
  return picture;
}

Picture Picture::Cut(int x, int y, int cutWidth, int cutHeight) const {
  Picture picture(cutWidth, cutHeight);
  for (int row = std::max(0, -y); row < cutHeight && y + row < height; ++row) {
    // The columns of the cut that lie inside the picture. An `x` of -2 and a cut 5 wide give 2 to
    // 5, filled from source columns 0 to 2 if the picture is wide enough. What lies outside keeps
    // the constructor's default fill.
    const int from = std::max(0, -x), to = std::min(cutWidth, width - x);
    if (to <= from) break;
    const auto* source = Data() + std::size_t(y + row) * std::size_t(width) + std::size_t(x + from);
    std::copy_n(source, to - from, picture.Data() + std::size_t(row) * std::size_t(cutWidth) + std::size_t(from));
  }
  return picture;
}

// SDL writes through callbacks; this one gathers the bytes.
static SDL_RWops* WriteInto(std::vector<std::byte>& bytes) {
  SDL_RWops* target = SDL_AllocRW();
  if (!target) throw std::bad_alloc();
  target->type = SDL_RWOPS_UNKNOWN;
  // The vector is borrowed, so it must outlive the target.
  target->hidden.unknown.data1 = &bytes;
  target->hidden.unknown.data2 = nullptr;
  target->size = [](SDL_RWops* self) {
    return Sint64(static_cast<std::vector<std::byte>*>(self->hidden.unknown.data1)->size());
  };
  // Answers where the end is, which is what SDL_RWtell asks, and refuses real moves, since bytes
  // can just be added at the end.
  target->seek = [](SDL_RWops* self, Sint64 offset, int whence) {
    const auto& written = *static_cast<std::vector<std::byte>*>(self->hidden.unknown.data1);
    return whence == RW_SEEK_CUR && offset == 0 ? Sint64(written.size()) : Sint64(-1);
  };
  target->read = [](SDL_RWops*, void*, size_t, size_t) { return size_t(0); };
  target->write = [](SDL_RWops* self, const void* data, size_t size, size_t count) {
    auto& written = *static_cast<std::vector<std::byte>*>(self->hidden.unknown.data1);
    const auto* from = static_cast<const std::byte*>(data);
    written.insert(written.end(), from, from + size * count);
    return count;
  };
  target->close = [](SDL_RWops* self) {
    SDL_FreeRW(self);
    return 0;
  };
  return target;
}

static Surface WithoutAlpha(const Picture& picture) {
  // This surface borrows the picture's pixels and doesn't free them. The conversion below reads
  // them and returns a surface with pixels of its own.
  const Surface view(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint32_t*>(picture.Data()), picture.Width(),
                                                        picture.Height(), 32, picture.Width() * 4,
                                                        SDL_PIXELFORMAT_RGBA32));
  if (!view) return nullptr;
  // Without blending, the colours are copied as they are and alpha is dropped.
  SDL_SetSurfaceBlendMode(view.get(), SDL_BLENDMODE_NONE);
  return Surface(SDL_ConvertSurfaceFormat(view.get(), SDL_PIXELFORMAT_RGB24, 0));
}

static std::string BigEndian(std::uint32_t number) {
  return {char(number >> 24), char(number >> 16), char(number >> 8), char(number)};
}
static std::string PngChunk(std::string_view name, std::string_view data) {
  const std::string chunk = std::string(name) + std::string(data);
  // The length counts the data alone, but the checksum covers the name too.
  return BigEndian(std::uint32_t(data.size())) + chunk + BigEndian(libdeflate_crc32(0, chunk.data(), chunk.size()));
}

// Stores the differences between neighbouring pixels, which compress well. libpng would take several times as long.
std::vector<std::byte> Picture::EncodePng(Alpha alpha) const {
  if (IsEmpty()) return {};
  static constexpr char differenceToLeft = 1, colors = 2, colorsAndAlpha = 6;
  const int channels = alpha == Alpha::Keep ? 4 : 3;
  // Each row has one more byte in front, which names its filter: 2 by 2 pixels with alpha take 2 *
  // (1 + 8) = 18 bytes.
  std::string rows(std::size_t(height) * (1 + std::size_t(width) * std::size_t(channels)), '\0');
  char* to = rows.data();
  const std::uint32_t* from = pixels.data();
  for (int y = 0; y < height; ++y) {
    *to++ = differenceToLeft;
    // `left` starts at 0 in each row, as the PNG filter wants for the first pixel. `from` runs on
    // from row to row.
    for (std::uint32_t x = 0, left = 0; x < std::uint32_t(width); ++x, left = *from++) {
      // Differences wrap at 256, and the cast drops the bits of the higher channels. Reds of 200
      // and 203 are stored as 200 and 3.
      for (int shift = 0; shift < 8 * channels; shift += 8) *to++ = char((*from >> shift) - (left >> shift));
    }
  }
  const std::string kind{8, channels == 4 ? colorsAndAlpha : colors, 0, 0, 0};  // eight bits, the standard methods
  const std::string file = "\x89PNG\r\n\x1a\n" +
                           PngChunk("IHDR", BigEndian(std::uint32_t(width)) + BigEndian(std::uint32_t(height)) + kind) +
                           PngChunk("IDAT", Deflate(rows)) + PngChunk("IEND", "");
  const auto bytes = std::as_bytes(std::span(file));
  return {bytes.begin(), bytes.end()};
}
std::vector<std::byte> Picture::EncodeJpeg(int quality) const {
  std::vector<std::byte> bytes;
  if (IsEmpty()) return bytes;
  const Surface surface = WithoutAlpha(*this);
  // The target is made only when there is a surface, and the 1 has it closed after saving, which
  // frees it.
  if (!surface || IMG_SaveJPG_RW(surface.get(), WriteInto(bytes), 1, quality) != 0) {
    throw std::runtime_error(IMG_GetError());
  }
  return bytes;
}
