#pragma once
#include "engine/draw/WorldView.h"

// The world as the enabled cameras show it on the screen. Panels are drawn afterwards.
class WorldPicture final {
 public:
  // Adds the areas of the screen that have changed since the last call. Cameras with other targets are drawn at once.
  void Update(PixelAreas& changed);
  void Draw(const Rect& area) const;
  bool IsEmpty() const { return views.empty(); }

 private:
  std::vector<WorldView> views;
};
