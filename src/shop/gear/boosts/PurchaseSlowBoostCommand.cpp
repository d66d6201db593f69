/*
 * Offers the slow meter boost and applies its effect to the swing meter if the player uses or buys
 * one. RunInternal finds the definition, opens the offer and then handles one click at a time
 * until the player declines or the boost takes effect. The panel's mode, chosen in OpenOffer,
 * decides what a click does. Destroyed takes back what OpenOffer set up, however the command
 * ended.
 */
#include "shop/gear/boosts/PurchaseSlowBoostCommand.h"

#include "core/events/FallthroughEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/hud/HUDCommand.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Routine PurchaseSlowBoostCommand::RunInternal() {
  using Mode = PurchaseSlowBoostPanel::Mode;
  slowBoostPanel->Activate(true);
  slowBoostDef = EquipmentDefRepository::Find<PowerUpDef>(GameLogic::slowMeterId);
  if (!slowBoostDef) co_return DebugUtils::LogError(std::string("Unable to find : ") + GameLogic::slowMeterId);
  OpenOffer();

  for (;;) {
    // Drops clicks left over from the previous round, such as those made while a dialog was open.
    clicks->PopAll();
    co_await clicks;
    if (clicks->Pop() == gameObject) co_return;
    if (slowBoostPanel->mode == Mode::Credits) {
      co_await ShowMissingCredits();
    } else if (slowBoostPanel->mode == Mode::Use || co_await Buy()) {
      co_return ActivateSlowSwing();
    }
  }
}

void PurchaseSlowBoostCommand::OpenOffer() {
  using Mode = PurchaseSlowBoostPanel::Mode;
  const bool hasOne = GameLogic::ActiveSession().GetPowerUpItemByBenefitType(PowerUpDef::BenefitType::SlowMeter);
  const bool canPay = PlayerLogic::CurrentPlayer()->credits >= slowBoostDef->zazUrazData.priceRetail;
  // An owned boost comes first: Use is offered even if the credits wouldn't pay for another.
  slowBoostPanel->SetMode(hasOne ? Mode::Use : canPay ? Mode::Buy : Mode::Credits, *slowBoostDef);
  slowBoostPanel->OpenPanel(true);

  constexpr int touchPriority = 10;
  if (auto* touches = FallthroughEventManager::Instance()) {
    touches->AddTarget(
        gameObject, [](std::string_view event, const std::any&) { return event == "OnPress"; }, touchPriority);
  }
  clicks = slowBoostPanel->CreateClickListeners();
}

// A touch on the course counts as a click on the command's own object, which ends the offer.
void PurchaseSlowBoostCommand::OnMessage(std::string_view message, const std::any&) {
  // While a purchase runs, touches are ignored, so that they don't end the offer beneath it.
  if (message == "OnPress" && !isBuying) clicks->FakeClick(gameObject);
}

RoutineOf<bool> PurchaseSlowBoostCommand::Buy() {
  isBuying = true;
  const auto purchase = PurchaseFlowCommand::Create(
      this, PurchaseInRound::Buy(slowBoostDef->id, {}, slowBoostDef->name, slowBoostDef->zazUrazData.price));
  co_await (*HUDCommand::instance)->RunInFront(purchase, InFront::Takes::Panels);
  // From here touches can end the offer again, which matters if the purchase didn't succeed.
  isBuying = false;
  co_return purchase->result == PurchaseFlowCommand::Result::Success;
}

Routine PurchaseSlowBoostCommand::ShowMissingCredits() {
  const std::string price = ToText(slowBoostDef->zazUrazData.priceRetail, "N0");
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(
      this, StringTable::GetString("Purchase.InsufficientCredits"),
      StringTable::GetFormattedString("SlowBoost.TooFewCredits", price), StringTable::GetString("Generic.Close")));
}

void PurchaseSlowBoostCommand::ActivateSlowSwing() {
  result = Result::Active;
  SwingMeterLogic::SetSwingPowerFactor(float(slowBoostDef->powerUpParams.effect.ToDouble()));
}

void PurchaseSlowBoostCommand::Destroyed() {
  if (auto* touches = FallthroughEventManager::Instance()) touches->RemoveTarget(gameObject);
  // The command can end before OpenOffer, if the definition is missing, so the clicks may still be
  // null.
  if (clicks) clicks->DetachAll();
  if (slowBoostPanel && slowBoostPanel->isOpen) slowBoostPanel->OpenPanel(false);
}
