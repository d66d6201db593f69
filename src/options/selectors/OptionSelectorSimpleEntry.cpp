/*
 * Steps an index through a list of values and shows the matching text. The arrows, `Init` and
 * `LockSettings` all lead to `SetOption`, which sets the label before it raises the events, so
 * handlers can already read the new selection. A tooltip is optional and is added after `Init`.
 */
#include "options/selectors/OptionSelectorSimpleEntry.h"

#include <algorithm>

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/PointerEvents.h"
#include "ui/tweens/PlayTweenHelper.h"

using PlayTweenHelper::Direction;

void OptionSelectorSimpleEntry::Created() {
  leftArrow->onClick.Add(this, [this](GameObject*) { Step(-1); });
  rightArrow->onClick.Add(this, [this](GameObject*) { Step(1); });
}
void OptionSelectorSimpleEntry::Destroyed() {
  if (toolTip) toolTip->gameObject->Destroy();
}

void OptionSelectorSimpleEntry::Init(const std::string& name, const std::vector<std::string>& texts, int whenLocked,
                                     int first) {
  // The values serve as their own texts.
  Init(name, texts, texts, whenLocked, first);
}
void OptionSelectorSimpleEntry::Init(const std::string& name, std::vector<std::string> values,
                                     std::vector<std::string> texts, int whenLocked, int first) {
  // Both lists share one index and should match in length: `Step` counts the values, while the
  // label reads the texts.
  options = std::move(values);
  displayValues = std::move(texts);
  lockOption = whenLocked;
  // Taken without a range check. An index outside the lists shows an empty label, and `Selection`
  // returns an empty text.
  currentOption = first;
  // Hides the button until `MakeTooltip` shows it, so the tooltip must be set up after `Init`, not
  // before.
  if (tooltipButton) tooltipButton->gameObject->SetActive(false);
  SetOption();
  SetName(name);
}
std::string OptionSelectorSimpleEntry::Selection() const {
  return currentOption >= 0 && std::size_t(currentOption) < options.size() ? options[std::size_t(currentOption)] : "";
}

void OptionSelectorSimpleEntry::Step(int by) {
  const int count = int(options.size());
  if (count < 2) return;
  // Adding the count keeps the sum from going below 0: with 3 values, a step back from 0 gives (0
  // - 1 + 3) % 3 = 2.
  currentOption = (currentOption + by + count) % count;
  SetOption();
}
void OptionSelectorSimpleEntry::SetOption() {
  const bool isKnown = currentOption >= 0 && std::size_t(currentOption) < displayValues.size();
  valuelabel->SetText(isKnown ? displayValues[std::size_t(currentOption)] : "");
  onChange.Raise();
  onLock.Raise(std::ranges::find(lockingOptions, currentOption) != lockingOptions.end());
}

void OptionSelectorSimpleEntry::LockSettings(bool locked) {
  // Unlocking restores nothing: from index 1 with `lockOption` 3, locking selects 3 and unlocking
  // stays there. A `lockOption` of 0 or -1 locks the row at its current value.
  if (locked && lockOption > 0) currentOption = lockOption;
  isLocked = locked;
  // `Step` doesn't look at `isLocked`; the disabled arrows are what keeps the value in place.
  leftArrow->SetEnabled(!locked);
  rightArrow->SetEnabled(!locked);
  LockVisuals();
  SetOption();
}
void OptionSelectorSimpleEntry::LockVisuals() {
  PlayTweenHelper::PlayTweenGroup(playTween, isLocked ? lockSettingsTweenGroup : unlockSettingsTweenGroup, false);
}
void OptionSelectorSimpleEntry::TweenColor(int index) {
  const std::vector<std::string> groups = Split(*colorTweenGroups, ",");
  // The index is checked before the read. With "5,8,13", index 2 plays group 13 and index 3 plays
  // nothing.
  const auto group = index >= 0 && std::size_t(index) < groups.size()
                         ? FromText<std::int32_t>(groups[std::size_t(index)])
                         : std::nullopt;
  if (group) PlayTweenHelper::PlayTweenGroup(playTween, *group, false);
}

ToolTipEntry* OptionSelectorSimpleEntry::MakeTooltip() {
  // All three parts are needed. Without one of them no handler is added, so `OnHover` can rely on
  // `toolTip`, and the callers skip their setup on null.
  if (!tooltipButton || !tooltipPrefab || !tooltipLocator) return nullptr;
  tooltipButton->gameObject->SetActive(true);
  auto* const events = PointerEvents::Of(tooltipButton->gameObject);
  events->onHover.Add(this, &OptionSelectorSimpleEntry::OnHover);
  events->onSelect.Add(this, &OptionSelectorSimpleEntry::OnHover);  // for the keyboard
  toolTip = Instantiate(tooltipPrefab, tooltipLocator);
  toolTip->gameObject->SetActive(false);
  return toolTip;
}
void OptionSelectorSimpleEntry::InitTooltip(const std::string& header, const std::string& body,
                                            const std::string& spriteName) {
  if (ToolTipEntry* made = MakeTooltip()) made->Init(header, body, spriteName);
}
void OptionSelectorSimpleEntry::InitTooltipWithAtlas(const std::string& header, const std::string& body,
                                                     const std::string& spriteName, const std::string& atlas) {
  if (ToolTipEntry* made = MakeTooltip()) made->InitWithAtlas(header, body, spriteName, atlas);
}
void OptionSelectorSimpleEntry::OnHover(GameObject* /*button*/, bool isOver) {
  // Made active before the tween starts, so that it is visible while the tween plays forward.
  if (isOver) toolTip->gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(playTween, showTooltipTweenGroup, isOver ? Direction::Forward : Direction::Reverse,
                                  toolTip->gameObject);
  if (!isOver) toolTip->gameObject->SetActive(false);
}
