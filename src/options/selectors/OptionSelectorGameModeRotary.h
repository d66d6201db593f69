#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "multiplayer/settings/GameModeSettingMobileContentEntry.h"
#include "ui/widgets/Tooltips.h"

class ScrollView;

// A setting of a game, as a strip of values that the player scrolls with arrows or by swiping. The middle one is
// selected.
class OptionSelectorGameModeRotary final : public TemplateParts {
 public:
  OptionSelectorGameModeRotary();

  struct Choices {
    std::vector<std::string> options;        // the values
    std::vector<std::string> displayValues;  // as shown to the player; empty: the same as `options`
    std::vector<std::string> urlValues;      // of a picture for each value; may be empty
  };
  Event<void()> onChange;    // a value was selected
  Event<void(bool)> onLock;  // the same, and whether it is one of `OptionsThatLock`

  void Init(const std::string& name, Choices choices, int whenLocked, int first);
  void Refresh(Choices choices, int whenLocked, int first);  // clears `OptionsThatLock`
  void JumpTo(int index) { Refresh(choices, lockOption, index); }

  std::string Selection() const;
  int CurrentIndex() const { return currentOption; }
  void SetName(const std::string& name) { optionName->SetText(name); }
  void SetColorText(const Color& color);
  void TweenColor(int index);
  void SetStartingGameMode();  // raises both events again

  // Locks the setting at `whenLocked` if there is such a value, or restores the player's choice. A single value stays
  // locked.
  void LockSettings(bool locked);
  void OptionsThatLock(std::vector<int> indices) { lockingOptions = std::move(indices); }
  void InitTooltip(const std::string& header, const std::string& body, const std::string& spriteName);

 private:
  void Created() override;
  void Enabled() override;
  void Destroyed() override;
  void Step(int by);
  void CreateEntries();
  Routine ResetScroll();
  void OnCenterChild(GameObject* child);
  void SetSelection();
  void SetOption();
  void ShowLock();
  void Center(int index);
  void LockScrollView();
  int Count() const { return int(entries.size()); }

  Part<GameModeSettingMobileContentEntry> entryMobilePrefab{this, "entryMobilePrefab"};
  Part<Label> optionName{this, "optionName"};
  Part<Label> selectionName{this, "selectionName", Optional};
  Part<Button> leftArrow{this, "leftArrow", Optional};
  Part<Button> rightArrow{this, "rightArrow", Optional};
  Part<Button> tooltipButton{this, "tooltipButton", Optional};
  Part<ToolTipEntry> tooltipPrefab{this, "tooltipPrefab", Optional};
  Part<GameObject> tooltipLocator{this, "tooltipLocator", Optional};
  Part<ScrollView> scrollView{this, "scrollView", Optional};
  Part<Grid> grid{this, "grid"};
  Part<CenterOnChild> centerChild{this, "centerChild", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> lockSettingsTweenGroup{this, "lockSettingsTweenGroup", 22};
  Value<int> unlockSettingsTweenGroup{this, "unlockSettingsTweenGroup", -22};
  Value<std::string> colorTweenGroups{this, "colorTweenGroups", ""};  // by index, separated by commas

  Choices choices;
  std::vector<Ref<GameModeSettingMobileContentEntry>> entries;
  Weak<GameModeSettingMobileContentEntry> mobileHighlightEntry;
  std::vector<int> lockingOptions;
  Ref<ToolTipEntry> toolTip;
  int currentOption = 0, lockOption = -1;
  int ownOption = 0;  // the player's choice, while locked
  bool isLocked = false;
  bool isPlacing = false;  // during the layout, a value in the middle isn't a choice
};
