#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class SaveBagRequest;
struct Item;
struct ItemWrapper;
struct PlayerInventory;

// Creates requests that save the bag with items added or removed.
namespace BagSetup {
inline constexpr std::size_t MostOptionalClubs = 5;

struct NewItem {
  std::shared_ptr<const Item> item;
  std::string ballSetId;  // the first option of the item's group, or empty
};

// `With` returns null if the bag has no place for one of the items.
Ref<SaveBagRequest> With(const PlayerInventory& inventory, const std::vector<NewItem>& items, bool isSimpleEquipment);
Ref<SaveBagRequest> Without(const PlayerInventory& inventory, const std::vector<std::string>& removedClubIds);
}  // namespace BagSetup
