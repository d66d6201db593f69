/*
 * Opens purchases, dialogs and the boost panel on top of the current screen, and reports choices
 * through events of HeaderCommand. Commands are created under the header and count as open while
 * they are children of this object. The boost panel is held in boostPanel instead, so AreOpen and
 * Close deal with both places.
 */
#include "menu/header/HeaderScreens.h"

#include "data/MultiLoader.h"
#include "menu/header/HeaderCommand.h"
#include "services/RateAppCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/boosts/BoostRemainingTimePanel.h"
#include "shop/store/membership/MembershipRenewCommand.h"
#include "ui/PanelLogic.h"

HeaderCommand* HeaderScreens::Header() const { return gameObject->Find<HeaderCommand>(); }

bool HeaderScreens::AreOpen() const { return boostPanel || !gameObject->Children().empty(); }
void HeaderScreens::Close() {
  PanelLogic::DestroyPanel(boostPanel);
  for (const auto& screen : gameObject->Children()) screen->Find<BaseCommand>()->Destroy();
}

// Not while a screen is loading: it would cover the purchase flow, or close it if loading fails.
Routine HeaderScreens::OpenPurchaseFlow(InAppSubPanel page) {
  if (MultiLoader::IsAnyShown()) co_return;
  // Tests and sets the flag before the first wait, so a second request is dropped while the flow
  // is up.
  if (std::exchange(purchaseFlowUp, true)) co_return;
  const auto flow = PurchaseFlowCommand::CreateForBalances(Header(), page);
  co_await flow->RunAndWait();
  purchaseFlowUp = false;
  // Such a flow is already gone, so it isn't destroyed again, and the review prompt is skipped
  // too.
  if (flow->GetState() == BaseCommand::State::Destroyed) co_return;  // the player has followed a link
  flow->Destroy();
  if (RateAppCommand::CheckForReviewEligibility()) co_await Call(RateAppCommand::Create(Header()));
}

Routine HeaderScreens::RenewMembership(PowerUpItem membership) {
  using Result = MembershipRenewCommand::ResultType;
  const auto dialog = co_await Call(MembershipRenewCommand::Create(Header(), membership));
  if (dialog->result == Result::None) co_return;
  const bool isUpgrade = dialog->result == Result::UpgradeToPremier;
  // An upgrade ignores the old membership and looks up the one-year premier definition. If there
  // is none, no event is raised.
  const auto wanted =
      isUpgrade ? EquipmentDefRepository::Find<PowerUpDef>("JEX_PREMIER_MEMBER-1_YEAR") : membership.Def();
  if (wanted) Header()->OnMembershipRenewal.Raise(*wanted);
}

void HeaderScreens::OpenBoostDialog() {
  if (boostPanel || !BoostRemainingTimePanel::HasEntries()) return;
  boostPanel = Own(CreateBoostRemainingTimePanel());
  boostPanel->Init();
  // Balances the event below: true on opening, false on closing.
  boostPanel->OnDisplayBoostClose.Add(this, [this] { Header()->OnDisplayBoost.Raise(false); });
  Header()->OnDisplayBoost.Raise(true);
}
