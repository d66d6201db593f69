#include "play/aim/choice/SpinSettingsCommand.h"

#include "engine/ui/UiPanel.h"
#include "play/aim/choice/SpinSettingsPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/balls/BallFXSettingsCommand.h"
#include "shop/equipment/balls/PurchaseBallEffectCommand.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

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
  HideShotPanel();
  if (GameLogic::CustomBallFXEnabled()) {
    fxSettingsCommand = BallFXSettingsCommand::Create(this);
    fxSettingsCommand->onComplete.Add(this, &SpinSettingsCommand::OnFXSettingsComplete);
    fxSettingsCommand->Run();
  }
  const auto closeClicks = spinSettingsPanel->CreateClickListener();
  co_await closeClicks;
}

void SpinSettingsCommand::HideShotPanel() {
  const HUDCommand* hud = *HUDCommand::instance;
  if (!hud || !hud->shotPanel || hud->shotPanel->gameObject->Find<UiPanel>()->Alpha() == 0) return;
  hiddenShotPanel = static_cast<ShotDisplayPanel*>(hud->shotPanel);
  hiddenShotPanel->Hide(true);
}

void SpinSettingsCommand::Destroyed() {
  OnOpen->Raise(false);
  PanelLogic::SetPanelVisibility(hiddenShotPanel, true);
  if (purchaseBallPanel) purchaseBallPanel->ActivatePanel(false);
}

void SpinSettingsCommand::OnFXSettingsComplete(BaseCommand* /*command*/) {
  if (fxSettingsCommand->result == BallFXSettingsCommand::Result::Close) NotifyComplete();
  if (fxSettingsCommand->result == BallFXSettingsCommand::Result::Purchase) {
    spinSettingsPanel->Hide(true);
    StartRoutine(PurchaseEffect(fxSettingsCommand->groupItemId, fxSettingsCommand->refillPurchase));
  }
}

Routine SpinSettingsCommand::PurchaseEffect(std::string groupKey, bool refillPurchase) {
  const auto purchase = PurchaseBallEffectCommand::Create(this);
  purchase->purchaseBallPanel = purchaseBallPanel;
  purchase->groupSetKeyId = groupKey;
  purchase->item = *ZazUrazLogic::ballEffectsItem;
  purchase->refillPurchase = refillPurchase;
  co_await Call(purchase);
  NotifyComplete();
}
