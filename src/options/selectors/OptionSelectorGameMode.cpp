/*
 * Runs a dropdown list of named values. `Refresh` replaces the values, builds one entry object for
 * each and shows the selection; a click on an entry stores its index, raises `onLock` and closes
 * the list. The selected index survives a refresh if it still fits the new values.
 */
#include "options/selectors/OptionSelectorGameMode.h"

#include <algorithm>

#include "engine/ui/templates/Template.h"

void OptionSelectorGameMode::Created() {
  lockSprite->SetActive(false);
  ShowList(false);
  for (Button* button : {&*dropdown, &*dropdownClose, &*dropdownExit}) {
    // The three buttons share one handler, which opens a closed list and closes an open one.
    button->onClick.Add(this, [this](GameObject*) { ShowList(!dropdownList->IsActive()); });
  }
}
void OptionSelectorGameMode::ShowList(bool isOpen) {
  dropdownList->SetActive(isOpen);
  dropdownExit->gameObject->SetActive(isOpen);
  dropdownSelected->SetActive(isOpen);
  dropdownUnselected->SetActive(!isOpen);
}

void OptionSelectorGameMode::Init(const std::string& name, std::vector<std::string> values, int whenLocked) {
  SetName(name);
  Refresh(std::move(values), whenLocked);
}
void OptionSelectorGameMode::Refresh(std::vector<std::string> values, int whenLocked) {
  options = std::move(values);
  lockOption = whenLocked;
  // Cleared before `SetOption`, so a refresh raises `onLock` with false.
  lockingOptions.clear();
  // With 3 values, index 3 goes back to 0. A negative index becomes a huge number in the cast and
  // is reset, too.
  if (std::size_t(currentOption) >= options.size()) currentOption = 0;
  CreateEntries();
  SetOption();
}
void OptionSelectorGameMode::CreateEntries() {
  for (const auto& entry : entries) entry->gameObject->Destroy();
  entries.clear();
  for (const std::string& option : options) {
    const auto entry = Instantiate(entryPrefab, dropdownGrid->gameObject);
    // The number of entries so far equals the option's position, which the click handler later
    // passes to `Choose`.
    entry->Init(int(entries.size()), option);
    PartOf<Button>(entry->gameObject)->onClick.Add(this, [this, index = entry->index](GameObject*) { Choose(index); });
    entries.push_back(entry);
  }
}

void OptionSelectorGameMode::Choose(int index) {
  currentOption = index;
  SetOption();
  ShowList(false);
}
void OptionSelectorGameMode::SetOption() {
  onLock.Raise(std::ranges::find(lockingOptions, currentOption) != lockingOptions.end());
  selectedOption->SetText(Selection());
}
std::string OptionSelectorGameMode::Selection() const {
  return currentOption >= 0 && std::size_t(currentOption) < options.size() ? options[std::size_t(currentOption)] : "";
}
void OptionSelectorGameMode::LockSettings(bool locked) {
  // Replaces the player's choice; unlocking doesn't bring the former one back.
  if (locked) currentOption = lockOption;
  lockSprite->SetActive(locked);
  dropdown->SetEnabled(!locked);
  SetOption();
}
