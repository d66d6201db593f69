#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

// A tooltip that fades in and out. `TweenChildAlpha` takes the current state: true fades out.
class TooltipPanel final : public TemplateParts {
 public:
  void TweenChildAlpha(bool active);
  void ShowAtOnce(bool isShown);

 private:
  Value<float> tweenDuration{this, "tweenDuration", 0.2F};
};

// One entry in a list of explanations.
class ToolTipEntry final : public TemplateParts {
 public:
  void Init(const std::string& header, const std::string& body, const std::string& spriteName);
  void InitWithAtlas(const std::string& header, const std::string& body, const std::string& spriteName,
                     const std::string& atlas);

 private:
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> bodyLabel{this, "bodyLabel"};
  Part<Sprite> sprite{this, "sprite"};
};
