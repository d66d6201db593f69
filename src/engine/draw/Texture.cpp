/*
 * Holds a picture in memory until it is drawn and then copies it into an OpenGL texture. The
 * setters just record what is out of date, `changed` for pixels and `reconfigured` for filter and
 * wrap, and the next `Use` brings the card up to date. On the way to the card rows are flipped and
 * colours multiplied by alpha; `ReadBack` undoes both. A card-only texture drops its pixels after
 * the upload, so from then on they have to be fetched from the card.
 */
#include "engine/draw/Texture.h"

#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/LoadedObjects.h"

static std::uint32_t MultipliedByAlpha(std::uint32_t color) {
  const std::uint32_t alpha = color >> 24;
  if (alpha == 255) return color;
  // Adding 127 rounds to the nearest value: 200 at alpha 128 gives (25600 + 127) / 255 = 100.
  const auto channel = [&](int shift) { return ((color >> shift & 255) * alpha + 127) / 255 << shift; };
  return channel(0) | channel(8) | channel(16) | alpha << 24;
}

// Mixes two colours, processing two channels at a time. `share` goes from 0 (only `a`) to 256 (only `b`).
static std::uint32_t Between(std::uint32_t a, std::uint32_t b, std::uint32_t share) {
  // The mask leaves 8 free bits above each channel. The largest sum, 255 * 256 + 128 = 65408, fits
  // in 16 bits, so nothing carries into the neighbouring channel. 100 and 200 with a share of 64
  // give (19200 + 12800 + 128) / 256 = 125.
  constexpr std::uint32_t half = 0x00FF00FF, round = 0x00800080;
  const std::uint32_t low = ((a & half) * (256 - share) + (b & half) * share + round) >> 8 & half;
  // These channels were shifted down by 8 before the multiplication, so the product already has
  // them in their final place.
  const std::uint32_t high = ((a >> 8 & half) * (256 - share) + (b >> 8 & half) * share + round) & ~half;
  return low | high;
}

namespace {
struct Level {
  int width, height;
  std::vector<std::uint32_t> colors;
};
// The two rows or columns that one of the next smaller picture lies between.
struct Place {
  int first, second;
  std::uint32_t share;
};
}  // namespace

static std::vector<Place> PlacesIn(int size, int smallerSize) {
  std::vector<Place> places;
  for (int i = 0; i < smallerSize; ++i) {
    // Finds where the centre of a smaller pixel lies between the centres of the larger ones. From
    // 5 to 2 pixels, the first is at 320 - 128 = 192, a mix of pixels 0 and 1 with share 192; the
    // second is at 960 - 128 = 832, a mix of pixels 3 and 4 with share 64.
    const int at = std::max(int((2 * i + 1) * 128L * size / smallerSize) - 128, 0);  // in 1/256 pixels
    places.push_back({at / 256, std::min(at / 256 + 1, size - 1), std::uint32_t(at % 256)});
  }
  return places;
}

// Returns the next mipmap level. Much faster on software renderers than glGenerateMipmap, which has to compile a shader
// first.
static Level HalfOf(const std::uint32_t* colors, int width, int height) {
  // OpenGL expects each level to be half the last, rounded down but at least 1.
  Level half{std::max(width / 2, 1), std::max(height / 2, 1), {}};
  half.colors.reserve(std::size_t(half.width) * std::size_t(half.height));
  const auto columns = PlacesIn(width, half.width);
  for (const Place& row : PlacesIn(height, half.height)) {
    const std::uint32_t* const lower = colors + std::size_t(row.first) * std::size_t(width);
    const std::uint32_t* const upper = colors + std::size_t(row.second) * std::size_t(width);
    for (const Place& column : columns) {
      half.colors.push_back(Between(Between(lower[column.first], lower[column.second], column.share),
                                    Between(upper[column.first], upper[column.second], column.share), row.share));
    }
  }
  return half;
}

Texture::Texture(Picture picture, Access access, Content content)
    : width(picture.Width()), height(picture.Height()), pixels(std::move(picture)), access(access), content(content) {
  NoteLoaded(this);
  CountMemory();
}
Texture::~Texture() { NoteGone(this); }

void Texture::SetWrap(Wrap to) {
  reconfigured |= wrap != to;
  wrap = to;
}
void Texture::SetFilter(Filter to) {
  reconfigured |= filter != to;
  filter = to;
}

// Null for a card-only texture even before its upload, so the answer doesn't change with the first
// `Use`.
const Picture* Texture::Pixels() const { return access == Access::Readable ? &pixels : nullptr; }
void Texture::SetPixels(Picture picture) {
  pixels = std::move(picture);
  width = pixels.Width();
  height = pixels.Height();
  changed = true;
  CountMemory();
}

void Texture::Release() {
  onCard.Free();
  pixels = {};
  memory.Set(0);
  life->destroyed = true;
}

bool Texture::IsSettled() const { return onCard.IsLive() && !changed && !reconfigured; }

unsigned Texture::Use() {
  // A new OpenGL texture has neither pixels nor settings, so both have to be sent, also when an
  // earlier one was lost.
  if (!onCard.IsLive()) {
    onCard.Make();
    changed = reconfigured = true;
  }
  if (changed || reconfigured) {
    // Binding on the spare unit leaves the textures on the drawing units in place.
    glActiveTexture(GL_TEXTURE0 + Graphics::SpareUnit);
    glBindTexture(GL_TEXTURE_2D, *onCard);
    if (changed) {
      Send();
    } else if (filter == Filter::Mipmaps) {
      // The pixels may be gone from memory by now, so the card makes the smaller levels from the
      // largest one. After a change of pixels, `Send` has made them itself.
      glGenerateMipmap(GL_TEXTURE_2D);
    }
    Configure();
    changed = reconfigured = false;
    CountMemory();
  }
  return *onCard;
}

static void SendSmaller(const std::uint32_t* colors, int width, int height) {
  Level level{width, height, {}};
  // Goes on until both sides are 1, since a mipmapped texture is incomplete without its last
  // levels: 8x2 is followed by 4x1, 2x1 and 1x1.
  for (int number = 1; level.width > 1 || level.height > 1; ++number) {
    // The result is built separately, so the level being read is replaced only after it has been
    // used.
    level = HalfOf(number == 1 ? colors : level.colors.data(), level.width, level.height);
    glTexImage2D(GL_TEXTURE_2D, number, GL_RGBA8, level.width, level.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 level.colors.data());
  }
}

// Rows are uploaded from the bottom up, as in render targets. Colours are premultiplied by alpha, so that filtering
// doesn't mix in the colour of transparent pixels.
void Texture::Send() {
  if (pixels.IsEmpty()) pixels = Picture(std::max(width, 1), std::max(height, 1));  // lost with an earlier context
  width = pixels.Width();
  height = pixels.Height();
  const auto rows = std::make_unique_for_overwrite<std::uint32_t[]>(std::size_t(width) * std::size_t(height));
  for (int y = 0; y < height; ++y) {
    const std::uint32_t* from = pixels.Data() + std::size_t(height - 1 - y) * std::size_t(width);
    std::uint32_t* to = rows.get() + std::size_t(y) * std::size_t(width);
    if (content == Content::Data) {
      std::copy_n(from, width, to);
    } else {
      std::transform(from, from + width, to, MultipliedByAlpha);
    }
  }
  glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, rows.get());
  if (filter == Filter::Mipmaps) SendSmaller(rows.get(), width, height);
  if (access == Access::CardOnly) pixels = {};
}

void Texture::CountMemory() {
  const std::size_t one = std::size_t(width) * std::size_t(height) * 4;
  // The smaller levels add 1/4 + 1/16 + ..., about a third.
  const std::size_t sent = filter == Filter::Mipmaps ? one + one / 3 : one;
  memory.Set((pixels.IsEmpty() ? 0 : one) + (onCard.IsLive() ? sent : 0));
}

void Texture::Configure() const {
  const Filter used = width * height == 1 ? Filter::Point : filter;  // one pixel has nothing to mix
  const bool mipmaps = used == Filter::Mipmaps;
  const GLint smallFilter = mipmaps ? GL_LINEAR_MIPMAP_LINEAR : used == Filter::Smooth ? GL_LINEAR : GL_NEAREST;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smallFilter);
  // Enlarging has no use for smaller levels, so `Mipmaps` is the same as `Smooth` here.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, used == Filter::Point ? GL_NEAREST : GL_LINEAR);
  for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
    glTexParameteri(GL_TEXTURE_2D, side, wrap == Wrap::Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE);
  }
}

// Undoes `MultipliedByAlpha` as far as rounding allows. At alpha 3, 200 is stored as 2 and comes
// back as 170. Clear pixels are divided by 1 instead of 0, and the limit of 255 holds channels
// that are brighter than their alpha.
static std::uint32_t DividedByAlpha(std::uint32_t pixel) {
  const std::uint32_t alpha = pixel >> 24;
  std::uint32_t divided = alpha << 24;
  for (const int shift : {0, 8, 16})
    divided |= std::min((pixel >> shift & 255) * 255 / std::max(alpha, 1u), 255u) << shift;
  return divided;
}

Picture Texture::ReadBack() {
  // Also the case before the first upload, when nothing is on the card yet.
  if (!pixels.IsEmpty()) return pixels;
  Picture picture(width, height);
  const auto rows = std::make_unique_for_overwrite<std::uint32_t[]>(std::size_t(width) * std::size_t(height));
  // `Use` binds nothing when the texture is settled, so it is bound here for glGetTexImage.
  glBindTexture(GL_TEXTURE_2D, Use());
  glPixelStorei(GL_PACK_ALIGNMENT, 4);
  glGetTexImage(GL_TEXTURE_2D, 0, GL_RGBA, GL_UNSIGNED_BYTE, rows.get());
  for (int y = 0; y < height; ++y) {
    const std::uint32_t* from = rows.get() + std::size_t(height - 1 - y) * std::size_t(width);
    std::transform(from, from + width, picture.Data() + std::size_t(y) * std::size_t(width),
                   [this](std::uint32_t pixel) { return content == Content::Data ? pixel : DividedByAlpha(pixel); });
  }
  return picture;
}
