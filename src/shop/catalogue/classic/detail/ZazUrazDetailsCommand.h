#pragma once
#include "core/commands/TypedBaseCommand.h"

class ZazUrazBuyCommand;

// Runs `ZazUrazBuyCommand` for the selection screen. Keeps running if that fails, so that the player can still go back.
class ZazUrazDetailsCommand final : public TypedBaseCommand<ZazUrazDetailsCommand> {
 public:
  Event<void(bool isEquipping)> OnEquippingItem;

  bool IsPurchaseFlowOpen() const;

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void OnRentalItemUpdate();

  Ref<ZazUrazBuyCommand> zazUrazBuyCommand;
  Ref<::Run> lockBelow;
};
