#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

struct ItemWrapper;

// What the store sends along with an item.
struct ItemExtras {
  bool includeReviews = false, includeRelatedItems = false, rollUpSets = false, returnParent = false;
};

// Loads one item with its details.
class GetItemRequestCommand final : public TypedBaseCommand<GetItemRequestCommand> {
 public:
  enum class CommandResult { Failed, Success };

  static Ref<GetItemRequestCommand> Create(BaseCommand* parent, const Guid& itemId, ItemExtras extras = {});
  static Ref<GetItemRequestCommand> Create(BaseCommand* parent, const std::string& gameItemId, ItemExtras extras = {});

  CommandResult result = CommandResult::Failed;
  std::shared_ptr<ItemWrapper> wrapper;

 private:
  Routine RunInternal() override;

  std::string itemId;  // of the catalogue or of the game: the store knows an item by both
  ItemExtras extras;
};
