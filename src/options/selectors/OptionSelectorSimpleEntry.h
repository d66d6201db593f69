#pragma once
#include <functional>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/Tooltips.h"

// A settings row with arrows to select one of several values. It changes no option; the screen reads the selection when
// it saves.
class OptionSelectorSimpleEntry final : public TemplateParts {
 public:
  Event<void()> onChange;    // a value was shown
  Event<void(bool)> onLock;  // the same, and whether it is one of `OptionsThatLock`

  void Init(const std::string& name, const std::vector<std::string>& options, int whenLocked, int first);
  void Init(const std::string& name, std::vector<std::string> options, std::vector<std::string> displayValues,
            int whenLocked, int first);
  std::string Selection() const;
  int CurrentIndex() const { return currentOption; }
  void SetName(const std::string& name) { optionName->SetText(name); }

  void LockSettings(bool locked);  // locks the row at `whenLocked` if that is above 0
  void LockVisuals();
  void OptionsThatLock(std::vector<int> indices) { lockingOptions = std::move(indices); }
  void TweenColor(int index);

  void InitTooltip(const std::string& header, const std::string& body, const std::string& spriteName);
  void InitTooltipWithAtlas(const std::string& header, const std::string& body, const std::string& spriteName,
                            const std::string& atlas);

 private:
  void Created() override;
  void Destroyed() override;
  void Step(int by);
  void SetOption();
  ToolTipEntry* MakeTooltip();
  void OnHover(GameObject* button, bool isOver);

  Part<Label> optionName{this, "optionName"};
  Part<Label> valuelabel{this, "valuelabel"};
  Part<Button> leftArrow{this, "leftArrow"};
  Part<Button> rightArrow{this, "rightArrow"};
  Part<Button> tooltipButton{this, "tooltipButton", Optional};
  Part<ToolTipEntry> tooltipPrefab{this, "tooltipPrefab", Optional};
  Part<GameObject> tooltipLocator{this, "tooltipLocator", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> lockSettingsTweenGroup{this, "lockSettingsTweenGroup", 22};
  Value<int> unlockSettingsTweenGroup{this, "unlockSettingsTweenGroup", -22};
  Value<int> showTooltipTweenGroup{this, "showTooltipTweenGroup", 10};
  Value<std::string> colorTweenGroups{this, "colorTweenGroups", ""};  // by index, separated by commas

  std::vector<std::string> options, displayValues;
  std::vector<int> lockingOptions;
  Ref<ToolTipEntry> toolTip;
  int currentOption = 0, lockOption = -1;
  bool isLocked = false;
};
