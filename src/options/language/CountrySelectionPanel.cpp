/*
 * Shows a scrolling list and reports the choice through `onSelection`. A click on a row goes
 * through `Pick`, one on the overlay or the close button through `OnLeave`; both wait in
 * `CloseWith` for the closing tween before `Finish` hides the panel and raises the event. `Close`
 * skips the tween and finishes at once.
 */
#include "options/language/CountrySelectionPanel.h"

#include <algorithm>

#include "engine/ui/touch/PointerEvents.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "ui/widgets/ScrollGridView.h"

CountrySelectionPanel::CountrySelectionPanel() = default;

PANEL(CreateCountrySelectionPanel, CountrySelectionPanel, "Options/CountrySelectionPanel", BaseWidth)

void CountrySelectionEntry::Init(const std::string& text, bool isSelected) {
  textLabel->SetText(text);
  SetHighlight(isSelected);
}

void CountrySelectionPanel::Created() {
  PointerEvents::Of(darkenedOverlay)->onClick.Add(this, &CountrySelectionPanel::OnLeave);
  closeButton->onClick.Add(this, &CountrySelectionPanel::OnLeave);
  scrollGridView->Init([this](GameObject* row, int index) { FillRow(row, index); }, nullptr);
}
void CountrySelectionPanel::FillRow(GameObject* row, int index) {
  PartOf<CountrySelectionEntry>(row)->Init(list[std::size_t(index)], index == selectedEntryIndex);
  row->Find<Button>()->onClick.Add(this, [this, index](GameObject*) { Pick(index); });
}

void CountrySelectionPanel::Init(std::vector<std::string> items, const std::string& current) {
  gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(tweenObject, openTweenGroup, true);
  if (list.empty()) {
    list = std::move(items);
    const auto found = std::ranges::find(list, current);
    // A text that isn't in the list selects the first row. Both indices start equal, so leaving
    // without a pick reports no change.
    selectedEntryIndex = found == list.end() ? 0 : int(found - list.begin());
    previousSelectedEntryIndex = selectedEntryIndex;
  }
  scrollGridView->Show(int(list.size()), selectedEntryIndex);
}

void CountrySelectionPanel::Highlight(bool on) {
  // The grid may have no object for the selected row, in which case there is nothing to highlight.
  GameObject* row = scrollGridView->GetGridGameObject(selectedEntryIndex);
  if (row) PartOf<CountrySelectionEntry>(row)->SetHighlight(on);
}
void CountrySelectionPanel::Pick(int index) {
  if (isClosing) return;  // ignore clicks while the list closes
  Highlight(false);
  selectedEntryIndex = index;
  Highlight(true);
  StartRoutine(CloseWith(list[std::size_t(index)]));
}
Routine CountrySelectionPanel::CloseWith(std::string text) {
  // The flag is set before the wait, so another click during the tween ends here and doesn't raise
  // the event again.
  if (std::exchange(isClosing, true)) co_return;
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(Ref<PlayTween>(tweenObject), closeTweenGroup);
  Finish(text);
}
void CountrySelectionPanel::Close() { Finish(""); }
void CountrySelectionPanel::Finish(const std::string& text) {
  isClosing = false;
  gameObject->SetActive(false);
  // `exchange` returns the index of the last closing and stores the new one: going from 3 to 5
  // gives true, picking 5 again gives false.
  const bool hasChanged = std::exchange(previousSelectedEntryIndex, selectedEntryIndex) != selectedEntryIndex;
  onSelection.Raise(gameObject->name, text, hasChanged);
}
