#pragma once
#include "core/commands/TypedBaseCommand.h"

class ZazUrazBuyCommand;

// The detail view as the selection runs it. It stays when the view has failed, so that the player can still go back.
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
