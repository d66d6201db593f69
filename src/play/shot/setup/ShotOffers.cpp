/*
 * Runs the offers for balls and for the slow boost as commands under a common parent, and shows
 * them on the setup panel. Begin has to be called first, since the other methods rely on its
 * parent and panel. A ball offer is merely hidden while a chooser is open and comes back
 * afterwards, whereas closing the boost offer destroys it.
 */
#include "play/shot/setup/ShotOffers.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/controls/Button.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "shop/equipment/balls/PurchaseBallCommand.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "shop/gear/boosts/PurchaseSlowBoostCommand.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"

void ShotOffers::Begin(BaseCommand* command, SetupShotPanel* shownOn) {
  parent = command;
  panel = shownOn;
}

void ShotOffers::OfferBalls(BallPurchaseNotification notification) {
  purchaseBallCommand = PurchaseBallCommand::Create(parent, notification, panel->purchaseBallPanel);
  purchaseBallCommand->onComplete.Add(this, &ShotOffers::OnPurchaseBallComplete);
  purchaseBallCommand->Run();
}
void ShotOffers::OnPurchaseBallComplete(BaseCommand*) {
  panel->purchasePremiumButton->gameObject->Parent()->SetActive(false);
  // The field is emptied before the command is destroyed, so the next ShowBalls creates a new
  // offer.
  std::exchange(purchaseBallCommand, nullptr)->Destroy();
}

void ShotOffers::ShowBalls() {
  panel->purchaseBallPanel->AllowCoveringBall();
  if (purchaseBallCommand) {
    purchaseBallCommand->SetVisible(true);
  } else {
    OfferBalls(BallPurchaseNotification::Purchase);
  }
}
void ShotOffers::HideBalls() {
  // A restore still waiting for an earlier chooser would otherwise bring the balls back over the
  // one now being opened.
  if (returning) returning->Stop();
  if (purchaseBallCommand) purchaseBallCommand->SetVisible(false);
}

void ShotOffers::RestoreBallOfferAfter(const Ref<BaseCommand>& chooser) {
  returning = StartRoutine(RestoreBallOffer(chooser));
}
// Waits until the player has read the result of a purchase that the chooser made in the same panel.
Routine ShotOffers::RestoreBallOffer(Ref<BaseCommand> chooser) {
  co_await Until([=, this] { return !chooser && !panel->purchaseBallPanel->IsInUse(); });
  // The offer may have been completed during the wait, so it is tested again.
  if (purchaseBallCommand) purchaseBallCommand->SetVisible(true);
}

void ShotOffers::ToggleSlowBoost() {
  if (slowBoostCommand) {
    panel->closeSound->Play();
    return CloseSlowBoostPanel();
  }
  panel->openSound->Play();
  const auto offer = PurchaseSlowBoostCommand::Create(parent);
  offer->slowBoostPanel = panel->purchaseSlowBoostPanel;
  offer->onComplete.Add(this, [this](BaseCommand*) { CloseSlowBoostPanel(); });
  // Stored before Run, so that an offer completing at once is found and destroyed by
  // CloseSlowBoostPanel.
  slowBoostCommand = offer;
  offer->Run();
}
void ShotOffers::CloseSlowBoostPanel() {
  if (const Ref<BaseCommand> offer = std::exchange(slowBoostCommand, nullptr)) offer->Destroy();
}
