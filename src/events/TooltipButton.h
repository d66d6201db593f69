#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

class ShootoutsPrizesInfoPopup;

// Its button opens a popup with a text. Nothing in the game uses it yet.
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
