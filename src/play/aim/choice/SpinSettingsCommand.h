#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class BallFXSettingsCommand;
class PurchaseBallPanel;
class SpinSettingsPanel;

// Lets the player choose how much backspin the shot gets. The settings of the ball's effects stand beside it.
class SpinSettingsCommand final : public TypedBaseCommand<SpinSettingsCommand> {
 public:
  static Ref<SpinSettingsCommand> Create(BaseCommand* parent, PurchaseBallPanel* purchaseBallPanel);

  static inline ProcessWide<Event<void(bool isOpen)>> OnOpen;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void OnFXSettingsComplete(BaseCommand* command);
  Routine PurchaseEffect(std::string groupKey, bool refillPurchase);

  Ref<SpinSettingsPanel> spinSettingsPanel;
  Ref<BallFXSettingsCommand> fxSettingsCommand;
  Weak<PurchaseBallPanel> purchaseBallPanel;
};
