#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/ItemCategory.h"

struct ItemList;

// Asks the store what the player owns, unless that is known already.
class LoadInventoryCommand final : public TypedBaseCommand<LoadInventoryCommand> {
 public:
  static Ref<LoadInventoryCommand> CreateForceUpdateWithRentals(BaseCommand* parent);

  bool forceUpdate = false, includeRentals = false;
  ItemType itemType = ItemType::None;
  Event<void(bool wasLoaded)> OnGetPlayerInventory;  // not when nothing was asked

  std::shared_ptr<ItemList> itemList;  // absent unless it was loaded

 private:
  Routine RunInternal() override;
};
