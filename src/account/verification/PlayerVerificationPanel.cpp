#include "account/verification/PlayerVerificationPanel.h"

#include "account/verification/PlayerVerificationLogic.h"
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
    dropDownSelectorYear->onSelection.Add(this, [this](const std::string&) { ListDays(); });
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

Ref<ClickListener> PlayerVerificationPanel::CreateClicklistener() const {
  return ListenTo(privacyPolicyButton, closeButton, submitButton);
}
Routine PlayerVerificationPanel::CloseDown() { return TweenSides::PlayAndWait(playTween, fadeOutTweenGroup); }
