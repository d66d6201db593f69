#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Object.h"

class SaveBagRequest;
struct Item;
struct ItemWrapper;
struct PlayerInventory;

// What the bag is to hold after a change, as the request that saves it.
namespace BagSetup {
inline constexpr std::size_t MostOptionalClubs = 5;

struct NewItem {
  std::shared_ptr<const Item> item;
  std::string ballSetId;  // the first of its group, when it came as a pack
};

// Absent when the bag has no place for one of the items.
Ref<SaveBagRequest> With(const PlayerInventory& inventory, const std::vector<NewItem>& items, bool isSimpleEquipment);
Ref<SaveBagRequest> Without(const PlayerInventory& inventory, const std::vector<std::string>& removedClubIds);
}  // namespace BagSetup
