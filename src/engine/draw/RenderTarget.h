#pragma once
#include "engine/draw/Texture.h"

// A picture that is drawn into and can then be shown like any other texture.
class RenderTarget final : public Texture {
 public:
  RenderTarget(int width, int height);

  Picture Read();
  void Resize(int newWidth, int newHeight);  // what was drawn is lost

  bool IsSettled() const override { return !isNew; }
  unsigned Use() override;
  unsigned UseFramebuffer();

 private:
  void Make();

  CardFramebuffer framebuffer;
  bool isNew = true;  // drawn since it was last shown
};
