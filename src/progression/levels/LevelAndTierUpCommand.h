#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "progression/levels/LevelMessages.h"

class LevelUpPanel;

struct LevelUpDeepLink : DeepLink {};

// Shows what the player's new levels and tiers bring, one notice after the other. Each is told once: it leaves its
// queue when the player has seen it.
class LevelAndTierUpCommand final : public TypedBaseCommand<LevelAndTierUpCommand> {
 public:
  std::string levelUpTitle;
  bool isMakingRentalPurchase = false;  // for the purchase flow: the item is lent for nothing

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  Routine ShowLevel(NewLevelMessage message);
  Routine ShowTier(NewTierMessage message);
  Routine ShowPanel(Ref<LevelUpPanel> panel);

  Ref<LevelUpPanel> levelUpPanel;
  static inline ProcessWide<Weak<LevelAndTierUpCommand>> instance;
};
