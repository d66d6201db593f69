/*
 * Shows the sponsor question during a game, or just the preferences with a save button outside
 * one. Init fixes the mode, and RefreshState picks the button for a free or a paid activation.
 * Update keeps price and buttons current while the paid one is visible.
 */
#include "shop/gear/sponsors/ForgotSponsorshipPanel.h"

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "data/images/ImageLoader.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/ActivateSponsorCommand.h"
#include "ui/ClickListener.h"

PANEL(CreateForgotSponsorshipPanel, ForgotSponsorshipPanel, "ForgetSponsorshipPanel", BaseWidth)

void ForgotSponsorshipPanel::Init(bool inGame) {
  // Must be set before RefreshState, which hides both activation buttons outside a game.
  isInGame = inGame;
  ImageLoader::Load(this, SponsorLogic::SponsorLogoSmall(SponsorLogic::LastActiveSponsorCode()), sponsorLogo);
  headerLabel->SetText(StringTable::GetString(inGame ? "Sponsor.ForgetActivateSponsor" : "Sponsor.Preferences"));
  subHeaderLabel->gameObject->SetActive(inGame);
  cancelButton->gameObject->SetActive(inGame);
  saveButton->gameObject->SetActive(!inGame);
  RefreshState();
}

void ForgotSponsorshipPanel::RefreshState() {
  activateButton->gameObject->SetActive(isInGame && SponsorLogic::CanBeActivated());
  refreshButton->gameObject->SetActive(isInGame && SponsorLogic::IsSponsorInWaitingPeriod());
  refreshButton->SetEnabled(ActivateSponsorCommand::CanBeAfforded());
  refreshPriceLabel->SetText(ToText(SponsorLogic::SponsorshipActivationCost(), "N0"));
}

// The price falls over time, until the sponsorship is free of charge.
void ForgotSponsorshipPanel::Update() {
  // Once the waiting period is over, RefreshState hides the refresh button, and from then on this
  // returns at once.
  if (!isInGame || !refreshButton->gameObject->IsActive()) return;
  // Comes before RefreshState, so that the buttons reflect a sponsorship that has just become
  // available.
  if (SponsorLogic::IsSponsorshipAvailable()) SponsorLogic::CheckSponsorExpired();
  RefreshState();
}

void ForgotSponsorshipPanel::SetTimeLeft(TimeSpan left) {
  timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left));
}

Ref<ClickListener> ForgotSponsorshipPanel::CreateClickListener() const {
  return ListenTo(cancelButton, saveButton, activateButton, refreshButton);
}
