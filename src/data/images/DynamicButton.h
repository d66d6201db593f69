#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

class Toggle;

// A button with one or two lines of text, a badge with a number, a downloaded image, and an on and off state.
class DynamicButton final : public TemplateParts {
 public:
  Weak<Button> button;
  Part<GameObject> blipSection{this, "blipSection", Optional};
  Part<Label> buttonLabel{this, "buttonLabel", Optional};  // by default the button's only label
  Part<Label> buttonSubLabel{this, "buttonSubLabel", Optional};
  Part<Label> blipCount{this, "blipCount", Optional};
  Part<TextureWidget> imageTexture{this, "imageTexture", Optional};
  PartList<GameObject> toggleObjects{this, "toggleObjects", Optional};

  void SetLabel(const std::string& text);  // hides the second line
  void SetSubLabel(const std::string& text);
  void SetLabelAndSubLabel(const std::string& label, const std::string& subLabel);
  void SetBlipCount(int amount);  // the badge is hidden for 0
  int CurrentBlipCount() const { return currentBlipCount; }
  void SetImageTexture(const std::string& url);

  void EnableButton() { LockButton(false); }
  void DisableButton() { LockButton(true); }  // what lies behind it gets the touches
  void LockButton(bool shouldLock);
  void SetActivated();  // changes only the look
  void SetDeactivated();

  Toggle* GetToggle() const;  // logs an error when there is none

 private:
  void Created() override;
  void Destroyed() override;

  Value<int> toggleOnTweenGroup{this, "toggleOnTweenGroup", 1};
  Value<int> toggleOffTweenGroup{this, "toggleOffTweenGroup", -1};
  Value<bool> blipHidden{this, "blipHidden", false};  // hides the badge for any number
  int currentBlipCount = 0;
};
