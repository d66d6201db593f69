#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "progression/levels/LevelMessages.h"

class FTELevelUpRentalCommand;
class LevelUpItem;
class LevelUpPanel;
struct ItemWrapper;

struct LevelUpDeepLink : DeepLink {};

// Shows what the player's new levels and tiers bring, one notice after the other, and sells or lends what they offer. A
// notice leaves its queue only when its panel is gone: one that was cut short comes again.
class LevelAndTierUpCommand final : public TypedBaseCommand<LevelAndTierUpCommand> {
 public:
  static Ref<LevelAndTierUpCommand> CreateInGame(BaseCommand* parent);

  std::string levelUpTitle;

 private:
  Routine RunInternal() override;

  void HideProgress();
  Routine ShowLevelAndTierUp();
  Routine ShowPanel();
  Routine DisplayItems();
  Routine ListenForClick();
  void NoteRentalTourStep();
  Routine Acquire(Ref<LevelUpItem> card);
  RoutineOf<bool> Purchase(std::shared_ptr<ItemWrapper> wrapper, bool isMakingRentalPurchase);
  Routine Equip(std::shared_ptr<ItemWrapper> acquired, bool isRented);
  Routine EnterZazUraz();
  Routine LaunchEquipmentPanel();

  Ref<LevelUpPanel> levelUpPanel;
  std::optional<NewLevelMessage> currentMessage;  // One of these two is shown.
  std::optional<NewTierMessage> tierMessage;
  Ref<FTELevelUpRentalCommand> fteLevelUpRentalCommand;
  Ref<::Run> behindTheNotices;
  bool isInGame = false;
  static inline ProcessWide<Weak<LevelAndTierUpCommand>> instance;
};
