#pragma once
#include <string>

#include "engine/draw/UiStyles.h"
#include "engine/ui/Widget.h"

class UiCanvas;

// A named picture of an atlas, an icon, or a shape of the theme.
class Sprite final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  // A name that isn't in the atlas is used as an icon's name. Unknown names draw nothing and are logged once.
  const std::string& Name() const { return name; }
  void SetName(std::string to);
  const std::string& Atlas() const { return atlas; }
  void SetAtlas(std::string path);
  void SetMirrored(bool to);  // flips the picture horizontally

  // Draws a shape instead of a picture. The widget's colour is that of the fill, until code sets another one.
  void SetBox(const BoxStyle& style);
  const BoxStyle* FindBox() const { return box ? &*box : nullptr; }
  void SetRing(float width, const ::Color& ringColor);  // around the shape, for the focus

  enum class Kind { Simple, Sliced, Tiled };
  Kind Drawing() const { return kind; }
  void SetDrawing(Kind to);

  Vector2 ContentSize(float atWidth) override;
  bool GivesWay() const override { return box.has_value(); }
  void Draw(UiCanvas& canvas) override;

 private:
  void DrawIcon(UiCanvas& canvas, const std::string& icon, const ::Color& tint) const;
  void DrawBox(UiCanvas& canvas, BoxStyle style) const;

  std::string name, atlas;
  std::optional<BoxStyle> box;
  ::Color boxColor;
  Kind kind = Kind::Simple;
  bool isMirrored = false;
};
