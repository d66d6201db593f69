#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/gear/PowerUpDef.h"

class ClickListener;
class PurchaseSlowBoostPanel;

// Offers a slower swing meter for the shot being set up: the player uses a boost that they have, or buys one.
class PurchaseSlowBoostCommand final : public TypedBaseCommand<PurchaseSlowBoostCommand> {
 public:
  enum class Result { None, Active };

  Weak<PurchaseSlowBoostPanel> slowBoostPanel;  // set by the caller
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void OnMessage(std::string_view message, const std::any& argument) override;
  void OpenOffer();
  RoutineOf<bool> Buy();
  Routine ShowMissingCredits();
  void ActivateSlowSwing();

  std::shared_ptr<const PowerUpDef> slowBoostDef;
  Ref<ClickListener> clicks;
  bool isBuying = false;
};
