#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "core/terms/ItemCategory.h"

struct ItemList;

// Loads the player's items from the store, unless they are known already.
class LoadInventoryCommand final : public TypedBaseCommand<LoadInventoryCommand> {
 public:
  static Ref<LoadInventoryCommand> CreateForceUpdateWithRentals(BaseCommand* parent);

  bool forceUpdate = false, includeRentals = false;
  ItemType itemType = ItemType::None;
  Event<void(bool wasLoaded)> OnGetPlayerInventory;  // not raised if no request was needed

  std::shared_ptr<ItemList> itemList;  // null unless loaded

 private:
  Routine RunInternal() override;
};
