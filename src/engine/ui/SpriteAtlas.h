#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/draw/UiStyles.h"

class Texture;

// Maps the names of sprites to parts of a picture, icons, or shapes of the theme. Atlases are ".atlas" files under
// `resources/`; "Sprites" is the default one.
class SpriteAtlas {
 public:
  struct Entry {
    Ref<Texture> picture;
    Rect area;                                       // pixels of the picture, y up
    float left = 0, bottom = 0, right = 0, top = 0;  // borders that keep their size when the sprite is sliced
    Rect padding;                                    // transparent border that counts as part of the sprite's size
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
