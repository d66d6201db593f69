/*
 * Connects settings tiles to their options. A derived `Init` stores its data source and calls
 * `InitBase`, which shows the value through the virtual `SetOption` and does so again whenever the
 * option reports a change. A click has `NextOption` write the next value and then shows it. The
 * derived classes differ in how they find that value and whether they show an icon or a short
 * text.
 */
#include "options/selectors/OptionSelector.h"

#include "core/strings/LocalizationLogic.h"
#include "core/text/StringHelper.h"
#include "engine/data/Format.h"
#include "engine/ui/controls/Button.h"
#include "options/display/ScreenResolutionLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void OptionSelector::Created() { PartOf<Button>(gameObject)->onClick.Add(this, &OptionSelector::OnClick); }

void OptionSelector::InitBase(Option& option, OptionSetting setting) {
  optionSettings = std::move(setting);
  header->SetText(optionSettings.header);
  if (headerColor && optionSettings.headerColor) headerColor->SetColor(*optionSettings.headerColor);
  ShowPrice();
  SetOption();
  option.onChange.Add(this, [this] { SetOption(); });
}
void OptionSelector::ShowPrice() {
  if (!priceSection) return;
  // Only a missing price hides the section; a price of 0 is shown.
  priceSection->SetActive(optionSettings.price.has_value());
  if (optionSettings.price && priceLabel) priceLabel->SetText(ToText(*optionSettings.price, "N0"));
}

void OptionSelector::OnClick(GameObject* /*clicked*/) {
  if (isDisabled) return onDisabled();
  NextOption();
  SetOption();  // some options don't raise `onChange`
}
// While `disabled` is true the callback must not be empty, because a click calls it, and calling
// an empty `std::function` throws.
void OptionSelector::SetDisabled(bool disabled, std::function<void()> callback) {
  isDisabled = disabled;
  onDisabled = std::move(callback);
}
void OptionSelector::SetActiveState(bool active) {
  gameObject->Find<Button>()->SetEnabled(active);
  PlayTweenHelper::PlayTweenGroup(playTween, active ? activeTweenGroup : inactiveTweenGroup, false);
}

// Gives null for an index outside the list, on which `ShowSelection` leaves the tile as it was.
const OptionSetting::Selection* OptionSelector::FindSelection(int index) const {
  const auto& selections = optionSettings.selections;
  return index >= 0 && std::size_t(index) < selections.size() ? &selections[std::size_t(index)] : nullptr;
}
void OptionSelector::ShowSelection(int index) {
  const auto* selection = FindSelection(index);
  if (!selection) return;
  // Without an atlas, `spriteName` is not a sprite but the text to show.
  if (selection->atlas.empty()) {
    ShowShortText(selection->spriteName);
  } else {
    icon->gameObject->SetActive(true);
    stateLabel->gameObject->SetActive(false);
    icon->SetAtlas(selection->atlas);
    icon->SetName(selection->spriteName);
  }
  stateMessage->SetText(selection->description);
}
void OptionSelector::ShowShortText(const std::string& text) {
  icon->gameObject->SetActive(false);
  stateLabel->gameObject->SetActive(true);
  stateLabel->SetText(text);
}

void OptionSelectorBoolean::Init(BoolOption& option, OptionSetting setting) {
  dataSource = &option;
  // Must be read before `setting` is moved away, and set before `InitBase`, which already calls
  // `SetOption`.
  hasFadeTween = setting.hasFadeTween;
  InitBase(option, std::move(setting));
}
void OptionSelectorBoolean::SetOption() {
  const bool isOn = dataSource->Get();
  ShowSelection(isOn ? 1 : 0);
  if (hasFadeTween) {
    PlayTweenHelper::PlayTweenGroup(playTween, isOn ? iconOpaqueTweenGroup : iconDimTweenGroup, false);
  }
}

void OptionSelectorInt::Init(IntOption& option, OptionSetting setting) {
  dataSource = &option;
  InitBase(option, std::move(setting));
}
void OptionSelectorInt::NextOption() {
  const int next = dataSource->Get() + 1;
  // With a count of 3, index 2 leads to 3, which is too large, so 0 follows. A count of 0 gives 0
  // as well.
  dataSource->Set(next < Count() ? next : 0);
}

int OptionSelectorLanguage::Count() const { return LocalizationLogic::numberOfLanguages(); }
void OptionSelectorLanguage::SetOption() {
  const auto* language = LocalizationLogic::GetLanguageDefByIndex(dataSource->Get());
  // An index without a language leaves the former texts in place.
  if (!language) return;
  ShowShortText(StringHelper::CapitalizeFirstLetters(language->shortName));
  stateMessage->SetText(language->displayName);
}

void OptionSelectorScreenResolution::Init(IntOption& option, OptionSetting setting) {
  // Taken before the base class's `Init`, which already calls `SetOption` and so compares the
  // value with this one.
  initialOption = option.Get();
  OptionSelectorInt::Init(option, std::move(setting));
}
int OptionSelectorScreenResolution::Count() const { return ScreenResolutionLogic::NumberOfResolutions(); }
void OptionSelectorScreenResolution::SetOption() {
  // Stands before the early return, so that the button is right even for an index without a
  // resolution.
  if (applyButton) applyButton->SetEnabled(dataSource->Get() != initialOption);
  const auto resolution = ScreenResolutionLogic::GetResolutionByIndex(dataSource->Get());
  if (!resolution) return;
  ShowShortText(resolution->aspectRatio);
  stateMessage->SetText(Format("{0}x{1}", {resolution->width, resolution->height}));
}

void OptionSelectorFullscreen::Init(BoolOption& option, OptionSetting setting) {
  // Stays as it was at `Init`: switching once enables the apply button, switching back disables it
  // again.
  initialOption = option.Get();
  OptionSelectorBoolean::Init(option, std::move(setting));
}
void OptionSelectorFullscreen::SetOption() {
  if (applyButton) applyButton->SetEnabled(dataSource->Get() != initialOption);
  OptionSelectorBoolean::SetOption();
}
