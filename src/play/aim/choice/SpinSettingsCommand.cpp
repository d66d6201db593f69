/*
 * Keeps the spin panel open until a close click or the back key, and runs the ball effects'
 * settings beside it where custom effects are enabled. That child command can also end this one,
 * either directly or after a purchase. OnOpen is raised with true at the start and with false in
 * Destroyed, so the closing signal doesn't depend on which way was taken.
 */
#include "play/aim/choice/SpinSettingsCommand.h"

#include "play/aim/choice/SpinSettingsPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/balls/BallFXSettingsCommand.h"
#include "shop/equipment/balls/PurchaseBallEffectCommand.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "state/game/rules/BallEffects.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Ref<SpinSettingsCommand> SpinSettingsCommand::Create(BaseCommand* parent, PurchaseBallPanel* purchaseBallPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->purchaseBallPanel = purchaseBallPanel;
  return command;
}

Routine SpinSettingsCommand::RunInternal() {
  OnOpen->Raise(true);
  spinSettingsPanel = OwnPanel(this, CreateSpinSettingsPanel());
  spinSettingsPanel->Init();
  OnBackKey(spinSettingsPanel, this, [this] { Exit(); });
  const HUDCommand* hud = *HUDCommand::instance;
  // Lives in the routine's frame, so it lasts until the routine ends or is destroyed. Without a
  // HUD it gets null.
  const Covered below{hud ? static_cast<BasePanel*>(hud->shotPanel) : nullptr};
  if (GameLogic::CustomBallFXEnabled()) {
    fxSettingsCommand = BallFXSettingsCommand::Create(this);
    fxSettingsCommand->onComplete.Add(this, &SpinSettingsCommand::OnFXSettingsComplete);
    fxSettingsCommand->Run();
  }
  const auto closeClicks = spinSettingsPanel->CreateClickListener();
  co_await closeClicks;
}

void SpinSettingsCommand::Destroyed() {
  OnOpen->Raise(false);
  if (purchaseBallPanel) purchaseBallPanel->ActivatePanel(false);
}

void SpinSettingsCommand::OnFXSettingsComplete(BaseCommand* /*command*/) {
  if (fxSettingsCommand->result == BallFXSettingsCommand::Result::Close) NotifyComplete();
  if (fxSettingsCommand->result == BallFXSettingsCommand::Result::Purchase) {
    // Only hides the panel: this command has to stay alive as the parent of the purchase, and
    // completes when that is over.
    spinSettingsPanel->Hide(true);
    StartRoutine(PurchaseEffect(fxSettingsCommand->groupItemId, fxSettingsCommand->refillPurchase));
  }
}

// The key is taken by value, so that it belongs to the routine's frame and not to the caller.
Routine SpinSettingsCommand::PurchaseEffect(std::string groupKey, bool refillPurchase) {
  const auto purchase = PurchaseBallEffectCommand::Create(this);
  purchase->purchaseBallPanel = purchaseBallPanel;
  purchase->groupSetKeyId = groupKey;
  purchase->item = *ZazUrazLogic::ballEffectsItem;
  purchase->refillPurchase = refillPurchase;
  co_await Call(purchase);
  NotifyComplete();
}
