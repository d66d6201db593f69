#pragma once
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TemplateParts.h"

class ShootoutsPrizesInfoPopup;

// Its button opens a popup with a text.
class TooltipButton final : public TemplateParts {
 public:
  Part<Button> uiButton{this, "uiButton"};
  Part<GameObject> popupLocator{this, "popupLocator"};
  Part<GameObject> popupPrefab{this, "popupPrefab", Optional};
  Value<std::string> localizeKey{this, "localizeKey", ""};

  void DisplayTooltip();

 private:
  void Enabled() override;
  void Disabled() override { StopRoutines(); }
  Routine Listen();

  Ref<ShootoutsPrizesInfoPopup> popup;  // made when it is first asked for
};

// A tooltip that fades out when it is showing, and in when it isn't. Its owner knows which.
class TooltipPanel final : public TemplateParts {
 public:
  void TweenChildAlpha(bool active);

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
