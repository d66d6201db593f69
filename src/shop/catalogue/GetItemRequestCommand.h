#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

struct ItemWrapper;

// Optional data that the store sends with an item.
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

  std::string itemId;  // catalogue id or game id; the store accepts both
  ItemExtras extras;
};
