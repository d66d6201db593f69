#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/catalogue/ItemWrapper.h"

struct Item;

// Loads the option of an item that fits the player's level. It is no failure if no option fits.
class GetItemGroupItemByUserLevelCommand final : public TypedBaseCommand<GetItemGroupItemByUserLevelCommand> {
 public:
  enum class CommandResult { None, Invalid };

  static Ref<GetItemGroupItemByUserLevelCommand> Create(BaseCommand* parent, std::shared_ptr<const Item> item);

  CommandResult result = CommandResult::None;
  std::shared_ptr<ItemGroupItem> groupItem;

 private:
  Routine RunInternal() override;

  std::shared_ptr<const Item> item;
};
