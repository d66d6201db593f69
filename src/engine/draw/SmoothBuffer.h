#pragma once
#include "engine/draw/Rect.h"
#include "engine/draw/RenderTarget.h"
#include "engine/object/ProcessWide.h"

// The multisampled buffer, with depth, that meshes are drawn into before the result is copied to a target.
class SmoothBuffer final {
 public:
  void Begin(int leastWidth, int leastHeight);
  void CopyInto(RenderTarget& target, const Rect& pixels) const;

  static inline ProcessWide<int> mostSamples{4};  // samples per pixel; the next `Begin` applies a change

 private:
  int width = 0, height = 0, samples = 0;
  CardFramebuffer framebuffer;
  CardRenderbuffer color, depth;
};
