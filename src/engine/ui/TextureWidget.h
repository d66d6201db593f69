#pragma once
#include <string>

#include "engine/draw/UiStyles.h"
#include "engine/ui/Widget.h"

class Texture;
class UiCanvas;

// Shows a picture that code gives it.
class TextureWidget : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  ::Texture* Texture() const;
  void SetTexture(::Texture* to);            // holds a reference
  void SetPicture(const std::string& path);  // a packaged one
  ::Material* Material() const;
  void SetMaterial(::Material* to);                    // later changes to the material show without a rebuild
  const Rect& Source() const { return style.source; }  // the visible part of the picture, 0 to 1
  void SetSource(const Rect& to);
  void SetCorners(const Corners& to);

  // How a picture of another shape fills the widget: stretched, with its edges cut off, or with room left beside it.
  enum class Filling { Stretch, Cover, Contain } filling = Filling::Stretch;

  Vector2 ContentSize(float atWidth) override;
  bool GivesWay() const override { return false; }
  void Draw(UiCanvas& canvas) override;

 private:
  Ref<::Texture> texture;
  PictureStyle style;
};
