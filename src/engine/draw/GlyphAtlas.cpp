#include "engine/draw/GlyphAtlas.h"

#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"

GlyphAtlas& GlyphAtlas::Shared() {
  static GlyphAtlas atlas;
  return atlas;
}

std::size_t GlyphAtlas::Hash::operator()(const Key& key) const {
  std::size_t hash = 0;
  for (const std::size_t part : {std::size_t(key.face), std::size_t(key.glyph), std::size_t(key.size),
                                 std::size_t(key.shift), std::size_t(key.outline), std::size_t(key.blur)}) {
    hash = (hash ^ part) * 0x9e3779b97f4a7c15;
    hash ^= hash >> 32;
  }
  return hash;
}

const GlyphAtlas::Entry& GlyphAtlas::Find(const FontFace& face, std::uint32_t glyph, const FontFace::Drawing& drawing) {
  const auto fine = [](float pixels) { return int(std::lround(pixels * 64)); };
  const Key key{face.id, glyph, fine(drawing.size), fine(drawing.shift), fine(drawing.outline), fine(drawing.blur)};
  const auto [place, isNew] = entries.try_emplace(key);
  if (isNew) place->second = Place(face.Draw(glyph, drawing));
  return place->second;
}

// Packs glyphs in rows from the top, with a transparent pixel around each.
GlyphAtlas::Entry GlyphAtlas::Place(const FontFace::Coverage& coverage) {
  const int width = coverage.width + 2, height = coverage.height + 2;
  if (coverage.pixels.empty() || width > Side || height > Side) return {};
  if (x + width > Side) {
    x = 0;
    y += rowHeight;
    rowHeight = 0;
  }
  if (layers == 0 || y + height > Side) {
    if (layers == MostLayers) return {};
    x = y = rowHeight = 0;
    pixels.resize(std::size_t(++layers) * Side * Side);
  }
  const Entry entry{layers - 1, x + 1, y + 1, coverage.width, coverage.height, coverage.left, coverage.top};
  for (int row = 0; row < coverage.height; ++row) {
    std::copy_n(coverage.pixels.begin() + std::ptrdiff_t(row) * coverage.width, coverage.width,
                pixels.begin() + (std::ptrdiff_t(entry.layer) * Side + entry.y + row) * Side + entry.x);
  }
  x += width;
  rowHeight = std::max(rowHeight, height);
  unsent.push_back(entry);
  return entry;
}

void GlyphAtlas::Tidy() {
  if (layers <= MostLayers / 2) return;
  entries.clear();
  pixels.clear();
  unsent.clear();
  layers = sentLayers = x = y = rowHeight = 0;
  ++version;
}

unsigned GlyphAtlas::Use() {
  const bool isNew = !texture.IsLive();
  if (isNew) texture.Make();
  glActiveTexture(GL_TEXTURE0 + Graphics::SpareUnit);
  glBindTexture(GL_TEXTURE_2D_ARRAY, *texture);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  if (isNew || sentLayers != layers) {
    glTexImage3D(GL_TEXTURE_2D_ARRAY, 0, GL_R8, Side, Side, std::max(layers, 1), 0, GL_RED, GL_UNSIGNED_BYTE,
                 pixels.empty() ? nullptr : pixels.data());
    glTexParameteri(GL_TEXTURE_2D_ARRAY, GL_TEXTURE_MAX_LEVEL, 0);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) {
      glTexParameteri(GL_TEXTURE_2D_ARRAY, side, GL_CLAMP_TO_EDGE);
    }
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) {
      glTexParameteri(GL_TEXTURE_2D_ARRAY, filter, GL_LINEAR);
    }
    sentLayers = layers;
  } else if (!unsent.empty()) {
    glPixelStorei(GL_UNPACK_ROW_LENGTH, Side);
    for (const Entry& entry : unsent) {
      glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, entry.x, entry.y, entry.layer, entry.width, entry.height, 1, GL_RED,
                      GL_UNSIGNED_BYTE,
                      pixels.data() + (std::size_t(entry.layer) * Side + std::size_t(entry.y)) * Side + entry.x);
    }
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
  }
  unsent.clear();
  return *texture;
}
