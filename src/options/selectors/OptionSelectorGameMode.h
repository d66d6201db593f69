#pragma once
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "multiplayer/settings/GameModeSettingEntry.h"

// A setting of a game, chosen from a list that opens below it. Nothing in the game uses it yet.
class OptionSelectorGameMode final : public TemplateParts {
 public:
  Event<void(bool)> onLock;  // after each choice: whether it is one of `OptionsThatLock`

  void Init(const std::string& name, std::vector<std::string> options, int whenLocked);
  void Refresh(std::vector<std::string> options, int whenLocked);  // clears `OptionsThatLock`
  void SetStartOption() { SetOption(); }                           // raises `onLock` again

  std::string Selection() const;
  void SetName(const std::string& name) { optionName->SetText(name); }
  void LockSettings(bool locked);  // locks the setting at `whenLocked`
  void OptionsThatLock(std::vector<int> indices) { lockingOptions = std::move(indices); }

 private:
  void Created() override;
  void CreateEntries();
  void Choose(int index);
  void SetOption();
  void ShowList(bool isOpen);

  Part<GameModeSettingEntry> entryPrefab{this, "entryPrefab"};
  Part<Label> optionName{this, "optionName"};
  Part<Label> selectedOption{this, "selectedOption"};
  Part<Button> dropdown{this, "dropdown"};
  Part<Button> dropdownClose{this, "dropdownClose"};
  Part<Button> dropdownExit{this, "dropdownExit"};  // covers the area around the list
  Part<GameObject> dropdownSelected{this, "dropdownSelected"};
  Part<GameObject> dropdownUnselected{this, "dropdownUnselected"};
  Part<GameObject> lockSprite{this, "lockSprite"};
  Part<GameObject> dropdownList{this, "dropdownList"};
  Part<Grid> dropdownGrid{this, "dropdownGrid"};

  std::vector<std::string> options;
  std::vector<Ref<GameModeSettingEntry>> entries;
  std::vector<int> lockingOptions;
  int currentOption = 0, lockOption = 0;
};
