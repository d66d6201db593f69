#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "progression/levels/LevelMessages.h"

class FTELevelUpRentalCommand;
class LevelUpItem;
class LevelUpPanel;
struct ItemWrapper;

struct LevelUpDeepLink : DeepLink {};

// Shows a notice for each new level and tier, and sells or rents out the items offered. A notice leaves its queue only
// after its panel has closed, so an interrupted one is shown again.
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
