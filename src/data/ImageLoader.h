#pragma once
#include <string>
#include <vector>

#include "core/NotBuilt.h"
#include "engine/object/Object.h"

class TextureWidget;

// Downloads pictures and keeps them for as long as their owners are there.
namespace ImageLoader {
enum Flags : unsigned { None = 0, PixelPerfect = 1, SetAlpha = 2, SetActive = 4 };

// Onto the widget when it arrives. Of several addresses the first that can be loaded counts.
inline void Load(Object* /*owner*/, const std::vector<std::string>& /*urls*/, TextureWidget* /*target*/,
                 unsigned /*flags*/ = None) {
  NotBuilt("pictures from the media server");
}
inline void Load(Object* owner, const std::string& url, TextureWidget* target, unsigned flags = None) {
  Load(owner, std::vector{url}, target, flags);
}
inline void Remove(Object* /*owner*/) {}  // and whatever it waits for
}  // namespace ImageLoader
