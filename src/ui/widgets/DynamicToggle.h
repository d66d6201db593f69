#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "engine/ui/touch/Collider.h"

class Toggle;

// A toggle with a badge, things that show only while it is on, and looks of its own for on, off and locked.
class DynamicToggle final : public TemplateParts {
 public:
  Weak<Toggle> toggle;
  Part<GameObject> blipSection{this, "blipSection", Optional};
  Part<Label> blipCount{this, "blipCount", Optional};
  Part<Label> toggleLabel{this, "toggleLabel", Optional};  // without a field: the only one
  Part<Sprite> icon{this, "icon", Optional};
  Part<Sprite> highlightBar{this, "highlightBar", Optional};
  PartList<GameObject> toggleObjects{this, "toggleObjects", Optional};
  PartList<GameObject> activeStateObjects{this, "activeStateObjects", Optional};
  PartList<GameObject> enableMiscObjects{this, "enableMiscObjects", Optional};
  PartList<Collider> enableColliders{this, "enableColliders", Optional};  // off while a look changes
  Value<int> toggleOnTweenGroup{this, "toggleOnTweenGroup", 1};
  Value<int> toggleOffTweenGroup{this, "toggleOffTweenGroup", -1};
  Value<int> activeStateOnTweenGroup{this, "activeStateOnTweenGroup", 2};
  Value<int> activeStateOffTweenGroup{this, "activeStateOffTweenGroup", -2};

  void SetLabel(const std::string& text);
  void SetBlipCount(int amount);  // the badge shows from 1 on
  int CurrentBlipCount() const { return currentBlipCount; }
  void ShowBlip();
  void HideBlip();  // for good

  void AllowClick();
  void DisallowClick();
  void Enable();
  void Disable();
  void DisabelInActiveState();  // it can't be clicked, and looks on

  void Set();                  // on, as if the player had clicked it
  void SetValue(bool enable);  // only the look
  void SetAsStartActive();
  void EnableMiscObjects(bool enable);

  void ChangeHighlightColor(const Color& color);
  void ChangeHighlightBarColor(const Color& color);
  void ChangeIconColor(const Color& color);  // keeps its alpha, and goes into its tweens

 private:
  void Created() override;
  void OnChange(Toggle* changed);
  void SetClickable(bool isClickable);
  void PlayGroup(const std::vector<Ref<GameObject>>& objects, int tweenGroup);
  Routine EnableCollidersAfter(double seconds);

  Value<bool> blipHidden{this, "blipHidden", false};
  int currentBlipCount = 0;
};
