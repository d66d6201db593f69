#include "account/verification/PlayerVerificationPanel.h"

#include "account/verification/PlayerVerificationLogic.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Text.h"
#include "options/language/CountryConfig.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/tweens/TweenSides.h"

PANEL(CreatePlayerVerificationPanel, PlayerVerificationPanel, "Desktop/PlayerVerificationPanel", BaseWidth)

void PlayerVerificationPanel::Init() {
  using namespace PlayerVerificationLogic;
  TweenSides::Play(playTween, fadeInTweenGroup);

  ageSection->SetActive(PlayerLogic::NeedsToSetAge());
  if (ageSection->IsActive()) {
    dropDownSelectorYear->Init(ListOfYears());
    dropDownSelectorMonth->Init(ListOfMonths(), DropdownSelector::Rows::Translated);
    ListDays();
    dropDownSelectorMonth->onSelection.Add(this, [this](const std::string&) { ListDays(); });
    dropDownSelectorYear->onSelection.Add(this, [this](const std::string& year) {
      ListDays();
      submitButton->SetEnabled(IsBirthYear(year));
    });
    submitButton->SetEnabled(false);
  }
  countrySection->SetActive(PlayerLogic::NeedsToSetRegion());
  if (countrySection->IsActive()) {
    dropDownSelectorCountry->onSelection.Add(
        this, [this](const std::string& country) { dropDownSelectorState->Init(ListOfStatesForCountry(country)); });
    dropDownSelectorCountry->Init(ListOfCountries());
  }
}

// The chosen day stays, unless the month is too short for it.
void PlayerVerificationPanel::ListDays() {
  const std::string chosen = dropDownSelectorDay->Selection();
  const auto days =
      PlayerVerificationLogic::ListOfDays(dropDownSelectorMonth->Selection(), dropDownSelectorYear->Selection());
  dropDownSelectorDay->Init(days);
  if (!chosen.empty()) dropDownSelectorDay->SetSelection(std::ranges::count(days, chosen) ? chosen : days.back());
}

DateTime PlayerVerificationPanel::Birthday() const {
  return PlayerVerificationLogic::ReadBirthday(dropDownSelectorDay->Selection(), dropDownSelectorMonth->Selection(),
                                               dropDownSelectorYear->Selection());
}

std::string PlayerVerificationPanel::Entries() const {
  std::vector<std::string> lines;
  if (ageSection->IsActive()) lines.push_back(DateTimeHelper::ShortDate(Birthday()));
  if (countrySection->IsActive()) {
    const auto* country = CountryConfig::FindCountryByName(CountryCode());
    const bool hasStates = country && !country->states.empty();
    lines.push_back(CountryCode() + (hasStates ? ", " + StateCode() : ""));
  }
  return Join(lines, "\n");
}

Ref<ClickListener> PlayerVerificationPanel::CreateClicklistener() const {
  return ListenTo(privacyPolicyButton, closeButton, submitButton);
}
Routine PlayerVerificationPanel::CloseDown() { return TweenSides::PlayAndWait(playTween, fadeOutTweenGroup); }
