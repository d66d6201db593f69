#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/ItemCategory.h"

class ZazUrazGridPanel;

// Loads the current department and shows its items as cards. Ends only if the load fails.
class ZazUrazGridCommand final : public TypedBaseCommand<ZazUrazGridCommand> {
 public:
  ItemSortOrder sortOrder = ItemSortOrder::LevelDescending;
  Event<void()> OnItemSelection;  // raised after `selectedItem` has been set

  void Destroy() override;

 private:
  Routine RunInternal() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void OnGearTimerExpired();
  Routine RefreshAvailableGear();
  Routine Reload();

  Ref<ZazUrazGridPanel> zazUrazGridPanel;
  bool hasRefreshedGear = false;
};
