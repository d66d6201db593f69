#include "store/Shop.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "Purse.h"
#include "Xml.h"
#include "store/Catalogue.h"

namespace {

constexpr int kBallsInASleeve = 12;

// Where a profile keeps what is owned of a type.
struct Shelf {
  const char *type, *list, *element, *id, *equipped;
};
constexpr Shelf kShelves[] = {{"Club", "ClubIds", "e", "ClubId", "IsInBag"},
                              {"Ball", "BallIds", "e", "BallId", "IsEquipped"},
                              {"Bag", "BagIds", "e", "BagId", "IsEquipped"},
                              {"Snack", "PowerUps", "powerUpDef", "id", "isEquipped"}};

const Shelf* FindShelf(const std::string& type) {
  const auto found =
      std::find_if(std::begin(kShelves), std::end(kShelves), [&](const Shelf& shelf) { return shelf.type == type; });
  return found == std::end(kShelves) ? nullptr : found;
}

pugi::xml_node FindOwned(const Player& player, const Ware& ware) {
  const Shelf* shelf = FindShelf(ware.type);
  if (!shelf || ware.parts.empty()) return {};
  return player.profile.first_child().child(shelf->list).find_child_by_attribute(shelf->id, ware.parts.front().c_str());
}

void WriteOwned(const Ware& ware, const pugi::xml_node& owned, pugi::xml_node item) {
  auto entry = item.append_child("Inventory").append_child("InventoryItem");
  AddText(entry, "ID", ware.id);
  AddText(entry, "IsEquipped", owned.attribute(FindShelf(ware.type)->equipped).as_bool() ? "true" : "false");
  AddText(entry, "Quantity", owned.attribute("BallCount").as_string("1"));
  AddText(entry, "AllowedForResale", ware.price ? "true" : "false");
}

void WriteItemOf(const Player& player, const Ware& ware, pugi::xml_node item) {
  WriteItem(ware, item);
  if (const auto owned = FindOwned(player, ware)) WriteOwned(ware, owned, item);
}

std::string LastStep(const std::string& path) { return path.substr(path.rfind('/') + 1); }

template <typename Filter>
void WriteList(StoreCall& call, Reply& reply, Filter isWanted) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  auto list = document.append_child("ItemList");
  auto items = list.append_child("Items");
  int count = 0;
  for (const Ware& ware : catalogue.wares) {
    if (!isWanted(ware)) continue;
    WriteItemOf(*call.player, ware, items.append_child("Item"));
    ++count;
  }
  AddText(list, "TotalItems", std::to_string(count));
  AddText(list, "TotalPages", "1");
  reply.body = ToText(document);
}

// The places of the bag, as the equipment screen shows them.
std::string SlotOf(const Ware& ware) {
  if (ware.type == "Ball") return "Balls";
  if (ware.type != "Club") return "";
  if (ware.clubType == "P") return "Putter";
  if (ware.clubType == "Iron") return "Irons";
  if (ware.clubType == "SW") return "SandWedge";
  if (ware.clubType == "LW" || ware.clubType == "AW") return "LobWedge";
  return ware.clubType;
}

void WriteSlots(const StoreCall& call, const Player& player, const Catalogue& catalogue, Reply& reply) {
  const bool equippedOnly = Find(call.query, "equipped") == "1";
  const bool withRecommended = Find(call.query, "returnRecommended") == "1";
  pugi::xml_document document;
  auto inventory = document.append_child("Inventory");
  auto slots = inventory.append_child("Slots");
  for (const char* name : {"Balls", "Putter", "Irons", "Driver", "LobWedge", "SandWedge", "Wood", "Hybrid"}) {
    auto slot = slots.append_child("InventorySlot");
    AddText(slot, "SlotType", name);
    auto items = slot.append_child("Items");
    const Ware* recommended = nullptr;
    for (const Ware& ware : catalogue.wares) {
      if (SlotOf(ware) != name) continue;
      const auto owned = FindOwned(player, ware);
      if (!owned) {
        if (!recommended || ware.price < recommended->price) recommended = &ware;
      } else if (!equippedOnly || owned.attribute(FindShelf(ware.type)->equipped).as_bool()) {
        WriteItemOf(player, ware, items.append_child("ItemThumbnail"));
      }
    }
    if (withRecommended && recommended) WriteItem(*recommended, slot.append_child("RecommendedItem"));
  }
  AddText(inventory, "CustomEquipment", "true");
  reply.body = ToText(document);
}

const Ware& GetWare(const Catalogue& catalogue, const std::string& id) {
  const Ware* ware = catalogue.Find(id);
  if (!ware) throw StoreError{"ZazUraz_ItemNotFound", "There is no such item: " + id};
  return *ware;
}

void Give(Player& player, const Ware& ware, int quantity) {
  const Shelf& shelf = *FindShelf(ware.type);
  auto profile = player.profile.first_child();
  auto list = profile.child(shelf.list);
  if (!list) list = profile.append_child(shelf.list);
  for (const std::string& part : ware.parts) {
    auto owned = list.find_child_by_attribute(shelf.id, part.c_str());
    if (!owned) owned = list.append_child(shelf.element);
    Set(owned, shelf.id, part);
    if (ware.type == "Ball") {
      Set(owned, "BallCount", owned.attribute("BallCount").as_int() + kBallsInASleeve * quantity);
    }
  }
}

void EquipAll(Player& player, const Catalogue& catalogue, const std::vector<const Ware*>& chosen) {
  std::set<std::string> slots;
  for (const Ware* ware : chosen) slots.insert(SlotOf(*ware));
  for (const Ware& ware : catalogue.wares) {
    const Shelf* shelf = FindShelf(ware.type);
    if (!shelf || !slots.contains(SlotOf(ware))) continue;
    const bool isChosen = std::any_of(chosen.begin(), chosen.end(), [&](const Ware* other) { return other == &ware; });
    for (const std::string& part : ware.parts) {
      auto owned = player.profile.first_child().child(shelf->list).find_child_by_attribute(shelf->id, part.c_str());
      if (owned) Set(owned, shelf->equipped, isChosen);
    }
  }
}

}  // namespace

void GiveItem(const World& world, Player& player, const std::string& id, int quantity) {
  const Catalogue catalogue(world.data / "media");
  const Ware* ware = catalogue.Find(id);
  if (ware && FindShelf(ware->type)) Give(player, *ware, quantity);
}

void GetItem(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  WriteItemOf(*call.player, GetWare(catalogue, LastStep(call.path)),
              document.append_child("ItemWrapper").append_child("Item"));
  reply.body = ToText(document);
}

void GetItems(StoreCall& call, Reply& reply) {
  const std::string wanted = "," + Find(call.query, "idList") + ",";
  WriteList(call, reply, [&](const Ware& ware) {
    return wanted.find("," + ware.id + ",") != wanted.npos || wanted.find("," + ware.gameId + ",") != wanted.npos;
  });
}

void GetCategory(StoreCall& call, Reply& reply) {
  std::stringstream steps(call.path.substr(call.path.find("/category/") + 10));
  std::string category, brands;
  std::getline(steps, category, '/');
  std::getline(steps, brands);
  WriteList(call, reply, [&](const Ware& ware) {
    if (!ware.price || (!brands.empty() && brands.find(ware.brand) == brands.npos)) return false;
    return ware.category == category || (category == "Recommended" && !FindOwned(*call.player, ware));
  });
}

void GetBrands(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  auto brands = document.append_child("ArrayOfBrand");
  std::set<std::string> seen;
  for (const Ware& ware : catalogue.wares) {
    if (ware.brand.empty() || !seen.insert(ware.brand).second) continue;
    auto brand = brands.append_child("Brand");
    AddText(brand, "ID", ware.id);
    AddText(brand, "BrandCode", ware.brand);
    AddText(brand, "Name", ware.brand);
    AddText(brand, "IsEnabled", "true");
  }
  reply.body = ToText(document);
}

void GetSlots(StoreCall& call, Reply& reply) {
  WriteSlots(call, *call.player, Catalogue(call.world.data / "media"), reply);
}

void GetOwnedItems(StoreCall& call, Reply& reply) {
  if (Has(call.form, "csUserId")) {
    const Player* other = call.world.FindByNumber(call.Field("csUserId"));
    if (!other) throw StoreError{"User_NotFound", "There is no such player."};
    return WriteSlots(call, *other, Catalogue(call.world.data / "media"), reply);
  }
  const std::string type = LastStep(call.path);
  WriteList(call, reply,
            [&](const Ware& ware) { return (type.empty() || ware.type == type) && FindOwned(*call.player, ware); });
}

void Purchase(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world.data / "media");
  const std::string path = call.path.substr(0, call.path.rfind('/'));
  const Ware& ware = GetWare(catalogue, LastStep(path));
  if (!ware.price || !FindShelf(ware.type)) throw StoreError{"ZazUraz_ItemNotFound", "It isn't for sale."};
  if ((ware.type == "Club" || ware.type == "Bag") && FindOwned(*call.player, ware)) {
    throw StoreError{"ZazUraz_PlayerAlreadyOwns", "The player has it."};
  }
  const int quantity = std::clamp(std::atoi(call.Field("quantity").c_str()), 1, 99);
  const int price = ware.price * quantity;
  if (call.player->profile.first_child().attribute("Credits").as_int() < price) {
    throw StoreError{"ZazUraz_InsufficientCredits", "Too few credits."};
  }
  AddCredits(*call.player, -price);
  Give(*call.player, ware, quantity);
  if (call.Field("autoEquip") == "1") EquipAll(*call.player, catalogue, {&ware});
}

void Equip(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  std::vector<const Ware*> chosen;
  std::stringstream ids(call.Field("ballId") + "," + call.Field("clubIds"));
  for (std::string id; std::getline(ids, id, ',');) {
    if (!id.empty()) chosen.push_back(&GetWare(catalogue, id));
  }
  EquipAll(*call.player, catalogue, chosen);
  WriteSlots(call, *call.player, catalogue, reply);
}
