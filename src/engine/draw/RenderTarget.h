#pragma once
#include "engine/draw/Texture.h"

// A picture that is drawn by the card and can then be shown like any other.
class RenderTarget final : public Texture {
 public:
  RenderTarget(int width, int height);

  Picture Read();
  void Resize(int newWidth, int newHeight);  // what was drawn is lost

  bool IsSettled() const override { return !isNew; }
  unsigned Use() override;
  unsigned UseFramebuffer();  // for drawing into it

 private:
  void Make();

  CardFramebuffer framebuffer;
  bool isNew = true;  // drawn since it was last shown
};
