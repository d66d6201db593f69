#pragma once
#include "engine/ui/Widget.h"

class Texture;

// Shows a picture that code gives it.
class TextureWidget : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  TextureWidget();
  ~TextureWidget() override;

  ::Texture* Texture() const;
  void SetTexture(::Texture* to);                // keeps it
  const Rect& Source() const { return source; }  // the share of the picture that shows, 0 to 1 each way
  void SetSource(const Rect& to);

  Vector2 ContentSize(float atWidth) override;

 private:
  Ref<::Texture> texture;
  Rect source{{0, 0}, {1, 1}};
};
