#pragma once
#include "engine/draw/RenderTarget.h"

// Where meshes are drawn, with several samples a pixel and a depth, before the result goes into a target.
class SmoothBuffer final {
 public:
  void Begin(int newWidth, int newHeight);
  void CopyInto(RenderTarget& target) const;

 private:
  int width = 0, height = 0;
  CardFramebuffer framebuffer;
  CardRenderbuffer color, depth;
};
