#pragma once
#include "engine/draw/Rect.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/ProcessWide.h"

// Where meshes are drawn, with several samples a pixel and a depth, before the result goes into a target.
class SmoothBuffer final {
 public:
  void Begin(int leastWidth, int leastHeight);
  void CopyInto(RenderTarget& target, const Rect& pixels) const;

  static inline ProcessWide<int> mostSamples{4};  // of buffers made from now on

 private:
  int width = 0, height = 0, samples = 0;
  CardFramebuffer framebuffer;
  CardRenderbuffer color, depth;
};
