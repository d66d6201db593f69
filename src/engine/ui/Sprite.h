#pragma once
#include <string>

#include "engine/ui/Widget.h"

// A named picture of an atlas, an icon, or a shape of the theme.
class Sprite final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  const std::string& Name() const { return name; }
  void SetName(std::string to);  // an unknown one draws nothing, and is logged once
  const std::string& Atlas() const { return atlas; }
  void SetAtlas(std::string to);

  enum class Kind { Simple, Sliced, Tiled, Filled };
  Kind Drawing() const { return kind; }
  void SetDrawing(Kind to);
  enum class Fill { Horizontal, Vertical, Radial };
  float FillAmount() const { return fillAmount; }  // 0 to 1, of a filled one
  void SetFillAmount(float to);
  void SetFillDirection(Fill to, bool reversed = false);

  Vector2 ContentSize(float atWidth) override;

 private:
  std::string name, atlas;
  Kind kind = Kind::Simple;
  Fill fill = Fill::Horizontal;
  bool reversed = false;
  float fillAmount = 1;
};
