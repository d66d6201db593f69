#pragma once
#include "engine/draw/WorldView.h"

// What the cameras that are switched on show on the screen. The panels come after it.
class WorldPicture final {
 public:
  // Looks anew, and adds where the screen shows something else than before. Draws what goes into other targets.
  void Update(PixelAreas& changed);
  void Draw(const Rect& area) const;
  bool IsEmpty() const { return views.empty(); }

 private:
  std::vector<WorldView> views;
};
