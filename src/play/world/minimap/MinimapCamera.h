#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/CoverageDef.h"

// A numbered camera icon on the map, turned in the camera's direction.
class MinimapCameraIcon final : public TemplateParts {
 public:
  Part<GameObject> scaleObject{this, "scaleObject"}, rotationObject{this, "rotationObject"};
  Part<Label> camLabel{this, "camLabel"};
  Part<Sprite> cameraSprite{this, "iconSprite"};
  Vector3 worldPos{0};  // of the camera

  void SelectCamera(bool select);

 private:
  Part<Sprite> cameraSpriteSelected{this, "iconSpriteSelected"};
  Part<TweenScale> iconScale{this, "iconScale"}, frustrumScale{this, "frustrumScale"};
  Part<TweenAlpha> frustrumAlpha{this, "frustrumAlpha"};
};

// The button that shows a camera's view.
class MinimapCamera final : public TemplateParts {
 public:
  std::optional<CoverageDef> coverageDef;
  Weak<MinimapCameraIcon> cameraIcon;  // destroyed with the button; null for a venue's cameras
  Part<Button> button{this, "button"};
  Part<Label> buttonLabel{this, "buttonLabel"};
  Value<int> widthPadding{this, "widthPadding", 30}, heightPadding{this, "heightPadding", 30};  // button spacing

  void Select() { ShowSelected(true); }
  void Unselect() { ShowSelected(false); }
  void ShowButton(bool show);
  void UpdateVelMoraSprite();  // shows the colour of the target that the view belongs to

 private:
  void Destroyed() override;
  void ShowSelected(bool isSelected);

  Part<Sprite> cameraSprite{this, "cameraSprite"};
  Value<std::string> selectedSpriteName{this, "selectedSpriteName", ""};
  Value<std::string> unselectedSpriteName{this, "unselectedSpriteName", ""};
  Part<GameObject> standardMode{this, "standardMode"}, velMoraMode{this, "velMoraMode"};
  Part<GameObject> greenSprite{this, "greenSprite"}, yellowSprite{this, "yellowSprite"};
  Part<GameObject> orangeSprite{this, "orangeSprite"}, blueSprite{this, "blueSprite"}, whiteSprite{this, "whiteSprite"};
};
