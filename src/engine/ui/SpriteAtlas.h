#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/draw/UiStyles.h"

class Texture;

// What the names of sprites stand for: a part of a picture, an icon, or a shape of the theme. It is a file under
// `resources/` that ends in ".atlas"; "Sprites" holds what isn't looked for elsewhere.
class SpriteAtlas {
 public:
  struct Entry {
    Ref<Texture> picture;
    Rect area;                                       // pixels of the picture, y up
    float left = 0, bottom = 0, right = 0, top = 0;  // edges that keep their size when it is sliced
    Rect padding;                                    // empty pixels around it that count for its size
    std::string icon, look;
    Color color;  // of an icon

    Vector2 Size() const { return area.Size() + padding.min + padding.max; }
  };

  static const SpriteAtlas& Open(const std::string& path);  // read once
  static inline const std::string common = "Sprites";

  const Entry* Find(std::string_view name) const;
  std::vector<std::string> Names(std::string_view prefix = {}) const;  // sorted

 private:
  std::map<std::string, Entry, std::less<>> entries;
};
