/*
 * Keeps one index as the selection and makes a strip of entries, a label, the arrows and a lock
 * follow it. `Refresh` rebuilds the entries and selects the wanted value, then a routine waits for
 * the grid before it centres that value. Arrows and swipes both end in `SetSelection`, which
 * updates the label and the highlight and then raises the events. A lock replaces the index with
 * the locked value and keeps the player's own one aside.
 */
#include "options/selectors/OptionSelectorGameModeRotary.h"

#include <algorithm>

#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/PointerEvents.h"
#include "services/ErrorTrackingManager.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

// The header only declares `ScrollView`, so the constructor is defined here, where the type of
// that part is complete.
OptionSelectorGameModeRotary::OptionSelectorGameModeRotary() = default;

using Entry = GameModeSettingMobileContentEntry;

// An index outside the list gives an empty text, so the lists in `choices` may differ in length:
// with two texts, index 2 or -1 gives "".
static std::string At(const std::vector<std::string>& texts, int index) {
  return index >= 0 && std::size_t(index) < texts.size() ? texts[std::size_t(index)] : "";
}

void OptionSelectorGameModeRotary::Created() {
  if (leftArrow) leftArrow->onClick.Add(this, [this](GameObject*) { Step(-1); });
  if (rightArrow) rightArrow->onClick.Add(this, [this](GameObject*) { Step(1); });
  if (tooltipButton) tooltipButton->gameObject->SetActive(false);
  if (centerChild) centerChild->onCenter.Add(this, &OptionSelectorGameModeRotary::OnCenterChild);
}
// Finishes the layout of the values, which isn't possible while they are hidden.
void OptionSelectorGameModeRotary::Enabled() {
  // `isPlacing` is still true if `Refresh` ran while the row was inactive, as only the routine
  // clears it.
  if (isPlacing) StartRoutine(ResetScroll());
}
void OptionSelectorGameModeRotary::Destroyed() {
  if (toolTip) toolTip->gameObject->Destroy();
}

void OptionSelectorGameModeRotary::Init(const std::string& name, Choices values, int whenLocked, int first) {
  SetName(name);
  Refresh(std::move(values), whenLocked, first);
  // Must follow `Refresh`, because it counts the entries made there. With fewer than two values
  // there is nothing to choose, so the row starts locked.
  LockSettings(Count() < 2);
}
void OptionSelectorGameModeRotary::Refresh(Choices values, int whenLocked, int first) {
  for (const auto& entry : entries) entry->gameObject->Destroy();
  entries.clear();
  // Cleared before `SetSelection` raises the events, so `onLock` reports false during a refresh.
  // Set `OptionsThatLock` afterwards, then call `SetStartingGameMode` to report again.
  lockingOptions.clear();
  choices = std::move(values);
  if (choices.displayValues.empty()) choices.displayValues = choices.options;
  lockOption = whenLocked;
  CreateEntries();
  // With 3 values, a `first` of 2 is kept, while 3 or -1 becomes 0. Both indices are set, so that
  // unlocking can't bring back an index from the old list.
  currentOption = ownOption = first >= 0 && first < Count() ? first : 0;
  SetSelection();
  isPlacing = true;
  if (gameObject->IsActiveInTree()) StartRoutine(ResetScroll());
  ShowLock();
}
void OptionSelectorGameModeRotary::CreateEntries() {
  for (int index = 0; index < int(choices.displayValues.size()); ++index) {
    const auto entry = Instantiate(entryMobilePrefab, grid->gameObject);
    entry->gameObject->name = "OptionEntry" + ToText(index, "D2");
    entry->Init(index, At(choices.displayValues, index), At(choices.urlValues, index));
    entries.push_back(entry);
  }
}
Routine OptionSelectorGameModeRotary::ResetScroll() {
  co_await PanelLogic::RepositionGrid(Ref<Grid>(grid));  // the values have no positions before this
  const std::string step = "OptionSelectorGameModeRotary.ResetScroll -> ";
  ErrorTrackingManager::LeaveBreadcrumb(
      step + Format("Object Name = {0} -> defaultOption = {1}", {gameObject->name, currentOption}));
  ErrorTrackingManager::LeaveBreadcrumb(step + Format("entries count = {0}", {Count()}));
  isPlacing = false;
  // The index is read after the wait, so a step or a lock made in the meantime decides what is
  // centred.
  Center(currentOption);
}
void OptionSelectorGameModeRotary::Center(int index) {
  if (!centerChild || index >= Count()) return;
  if (scrollView) scrollView->movement = ScrollView::Movement::Horizontal;  // needed to scroll even if it is locked
  centerChild->CenterOn(entries[std::size_t(index)]->gameObject);
  // Puts back the movement that fits the lock, as it was just set to horizontal in either case.
  LockScrollView();
}
void OptionSelectorGameModeRotary::LockScrollView() {
  if (scrollView) scrollView->movement = isLocked ? ScrollView::Movement::Custom : ScrollView::Movement::Horizontal;
}

void OptionSelectorGameModeRotary::OnCenterChild(GameObject* child) {
  if (isPlacing) return;
  const auto found = std::ranges::find(entries, child, [](const auto& entry) { return entry->gameObject; });
  if (found == entries.end() || found - entries.begin() == currentOption) return;  // already reported by `Step`
  currentOption = int(found - entries.begin());
  SetSelection();
}
void OptionSelectorGameModeRotary::Step(int by) {
  if (Count() < 2 || isLocked) return;
  // Wraps at both ends: with 4 values, a step of -1 from 0 gives (0 - 1 + 4) % 4 = 3. The check
  // above also keeps the divisor from being 0.
  currentOption = (currentOption + by + Count()) % Count();
  SetSelection();
  Center(currentOption);
}

std::string OptionSelectorGameModeRotary::Selection() const { return At(choices.options, currentOption); }
void OptionSelectorGameModeRotary::SetSelection() {
  if (selectionName) selectionName->SetText(At(choices.displayValues, currentOption));
  // Without entries the index is still 0, so this gives null and the former highlight is only
  // removed.
  Entry* chosen = currentOption < Count() ? static_cast<Entry*>(entries[std::size_t(currentOption)]) : nullptr;
  if (mobileHighlightEntry != chosen) {
    if (Entry* former = mobileHighlightEntry) former->RemoveHighlight();
    if (chosen) chosen->SetHighlight();
    mobileHighlightEntry = chosen;
  }
  SetOption();
}
void OptionSelectorGameModeRotary::SetOption() {
  onChange.Raise();
  onLock.Raise(std::ranges::find(lockingOptions, currentOption) != lockingOptions.end());
}
void OptionSelectorGameModeRotary::SetStartingGameMode() { SetSelection(); }

void OptionSelectorGameModeRotary::LockSettings(bool locked) {
  // Remembers the player's choice only on the way into a lock. With 4 values, choice 2 and
  // `lockOption` 0, locking stores 2 and selects 0; locking again leaves the 2 alone, and
  // unlocking selects 2.
  if (!isLocked) ownOption = currentOption;
  currentOption = locked && lockOption >= 0 && lockOption < Count() ? lockOption : ownOption;
  isLocked = locked || Count() < 2;
  Center(currentOption);
  ShowLock();
  SetSelection();
}
void OptionSelectorGameModeRotary::ShowLock() {
  PlayTweenHelper::PlayTweenGroup(playTween, isLocked ? lockSettingsTweenGroup : unlockSettingsTweenGroup, false);
  LockScrollView();
}

void OptionSelectorGameModeRotary::SetColorText(const Color& color) {
  if (selectionName) selectionName->SetColor(color);
}
void OptionSelectorGameModeRotary::TweenColor(int index) {
  // With "4,7", index 1 plays group 7. Index 2 finds only an empty text.
  const auto group = FromText<std::int32_t>(At(Split(*colorTweenGroups, ","), index));
  if (group) PlayTweenHelper::PlayTweenGroup(playTween, *group, false);
}
void OptionSelectorGameModeRotary::InitTooltip(const std::string& header, const std::string& body,
                                               const std::string& spriteName) {
  if (!tooltipButton || !tooltipPrefab || !tooltipLocator) return;
  tooltipButton->gameObject->SetActive(true);
  toolTip = Instantiate(tooltipPrefab, tooltipLocator);
  toolTip->Init(header, body, spriteName);
  toolTip->gameObject->SetActive(false);
  auto* const events = PointerEvents::Of(tooltipButton->gameObject);
  for (auto* const attention : {&events->onHover, &events->onSelect}) {  // of the mouse, and of the keyboard
    attention->Add(this, [this](GameObject*, bool isThere) { toolTip->gameObject->SetActive(isThere); });
  }
}
