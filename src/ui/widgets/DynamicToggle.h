#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/touch/Collider.h"

class Toggle;

// A toggle with a badge, with objects that only show while it is on, and with tweens for on, off and locked.
class DynamicToggle final : public TemplateParts {
 public:
  Weak<Toggle> toggle;
  Part<GameObject> blipSection{this, "blipSection", Optional};
  Part<Label> blipCount{this, "blipCount", Optional};
  Part<Label> toggleLabel{this, "toggleLabel", Optional};  // default: the toggle's only label
  Part<Sprite> icon{this, "icon", Optional};
  Part<Sprite> highlightBar{this, "highlightBar", Optional};
  PartList<GameObject> toggleObjects{this, "toggleObjects", Optional};
  PartList<GameObject> activeStateObjects{this, "activeStateObjects", Optional};
  PartList<GameObject> enableMiscObjects{this, "enableMiscObjects", Optional};
  PartList<Collider> enableColliders{this, "enableColliders", Optional};  // disabled while tweens run
  Value<int> toggleOnTweenGroup{this, "toggleOnTweenGroup", 1};
  Value<int> toggleOffTweenGroup{this, "toggleOffTweenGroup", -1};
  Value<int> activeStateOnTweenGroup{this, "activeStateOnTweenGroup", 2};
  Value<int> activeStateOffTweenGroup{this, "activeStateOffTweenGroup", -2};

  void SetLabel(const std::string& text);
  void SetBlipCount(int amount);  // the badge shows from 1 on
  int CurrentBlipCount() const { return currentBlipCount; }
  void ShowBlip();
  void HideBlip();  // until ShowBlip()

  void AllowClick();
  void DisallowClick();
  void Enable();
  void Disable();
  void DisabelInActiveState();  // can't be clicked, but looks switched on

  void Set();                  // on, as if the player had clicked it
  void SetValue(bool enable);  // changes only the look
  void SetAsStartActive();
  void EnableMiscObjects(bool enable);

  void ChangeHighlightColor(const Color& color);
  void ChangeHighlightBarColor(const Color& color);
  void ChangeIconColor(const Color& color);  // keeps the alpha, and also changes the icon's tweens

 private:
  void Created() override;
  void OnChange(Toggle* changed);
  void SetClickable(bool isClickable);
  void PlayGroup(const std::vector<Ref<GameObject>>& objects, int tweenGroup);
  Routine EnableCollidersAfter(double seconds);

  Value<bool> blipHidden{this, "blipHidden", false};
  int currentBlipCount = 0;
};
