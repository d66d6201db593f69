#include "shop/equipment/balls/InGameOffer.h"

#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

void InGameOffer::Created() {
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &InGameOffer::OnSwingMeterUpdate);
}

void InGameOffer::Open(PurchaseBallPanel::SubPanelScreen newScreen, std::string newTitle, std::string newBody) {
  screen = newScreen;
  title = std::move(newTitle);
  body = std::move(newBody);
  panelVisibleInternal = true;
  SetVisible(panelVisibleExternal);
}

// If the player has too few credits, the panel says so and the offer stays open.
RoutineOf<bool> InGameOffer::Sell(std::function<FeaturePurchase()> order) {
  while (co_await AskToBuy()) {
    FeaturePurchase purchase = order();
    if (!PlayerLogic::HasEnoughCredits(purchase.price)) {
      co_await panel->Tell("Purchase.InsufficientCredits");
      co_await Until([this] { return panelVisibleExternal && !swingMeterActive; });
      SetVisible(true);
      continue;
    }
    hasOrder = true;
    panel->SetToPurchasing(true);
    const auto flow = PurchaseFlowCommand::Create(gameObject->Find<BaseCommand>(), std::move(purchase));
    co_await (*HUDCommand::instance)->RunInFront(flow, InFront::Takes::Panels);
    const bool isBought = flow->result == PurchaseFlowCommand::Result::Success;
    if (isBought) {
      panel->PurchaseComplete();
    } else {
      panel->PurchaseFail();
    }
    co_return isBought;
  }
  co_return false;
}

// Offers share the panel, so a click while this offer is hidden belongs to another one.
RoutineOf<bool> InGameOffer::AskToBuy() {
  while (!panelVisibleExternal) co_await NextFrame();
  const auto clicks = panel->CreateClickListeners();
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (panelVisibleExternal) co_return clicked->name == "PurchaseBall_ButtonBuy";
  }
}

void InGameOffer::Close() {
  panel->closeButton->gameObject->SetActive(false);
  panelVisibleInternal = false;
  UpdateVisibility();
}

void InGameOffer::SetVisible(bool isVisible) {
  panelVisibleExternal = isVisible;
  if (isVisible && panelVisibleInternal) panel->EnablePurchasingPanel(screen, title, body);
  UpdateVisibility();
}

void InGameOffer::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags & SwingMeterParameters::Active) swingMeterActive = true;
  if (flags & SwingMeterParameters::Inactive) swingMeterActive = false;
  if (panelVisibleExternal) UpdateVisibility();
}

void InGameOffer::UpdateVisibility() {
  if (panel) panel->ActivatePanel(!swingMeterActive && panelVisibleInternal && panelVisibleExternal);
}
