#pragma once
#include <cstdint>
#include <unordered_map>
#include <vector>

#include "engine/draw/CardName.h"
#include "engine/draw/FontFace.h"

// Caches rendered glyphs, each in its exact size on screen, in one texture array.
class GlyphAtlas final {
 public:
  static constexpr int Side = 1024, MostLayers = 16;
  static GlyphAtlas& Shared();

  struct Entry {
    int layer = 0, x = 0, y = 0;  // from the upper left corner
    int width = 0, height = 0;    // 0: nothing to draw, such as a space
    int left = 0, top = 0;        // offset from the pen position on the baseline, y up
  };
  const Entry& Find(const FontFace& face, std::uint32_t glyph, const FontFace::Drawing& drawing);

  // Increases when the atlas is emptied, which invalidates all earlier entries.
  int Version() const { return version; }
  // Call between frames. Empties the atlas if more than half of it is used, as after many changes of the window's size.
  void Tidy();

  unsigned Use();  // uploads new glyphs and returns the OpenGL texture

 private:
  struct Key {
    int face;
    std::uint32_t glyph;
    int size, shift, outline, blur;  // in 1/64 pixels
    bool operator==(const Key&) const = default;
  };
  struct Hash {
    std::size_t operator()(const Key& key) const;
  };
  Entry Place(const FontFace::Coverage& coverage);

  std::unordered_map<Key, Entry, Hash> entries;
  std::vector<std::uint8_t> pixels;  // all layers
  int layers = 0, sentLayers = 0;
  int x = 0, y = 0, rowHeight = 0;  // the next free place of the last layer
  std::vector<Entry> unsent;
  int version = 1;
  CardTexture texture;
};
