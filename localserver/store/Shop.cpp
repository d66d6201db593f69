#include "store/Shop.h"

#include <algorithm>
#include <climits>
#include <sstream>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Belongings.h"

namespace {

std::string LastStep(const std::string& path) { return path.substr(path.rfind('/') + 1); }

template <typename Filter>
void WriteList(StoreCall& call, Reply& reply, Filter isWanted, int limit = INT_MAX) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  auto list = document.append_child("ItemList");
  auto items = list.append_child("Items");
  int count = 0;
  for (const Ware& ware : catalogue.wares) {
    if (count == limit || !isWanted(ware)) continue;
    WriteItemOf(*call.player, ware, items.append_child("Item"));
    ++count;
  }
  AddText(list, "TotalItems", std::to_string(count));
  AddText(list, "TotalPages", "1");
  reply.body = ToText(document);
}

}  // namespace

const Ware& NamedWare(const StoreCall& call, const Catalogue& catalogue) {
  for (const std::string& step : Split(call.path, '/')) {
    if (const Ware* ware = catalogue.Find(step)) return *ware;
  }
  throw StoreError{"ZazUraz_ItemNotFound", "There is no such item: " + call.path};
}

void GetItem(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  WriteItemOf(*call.player, NamedWare(call, catalogue), document.append_child("ItemWrapper").append_child("Item"));
  reply.body = ToText(document);
}

void GetParent(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  WriteItemOf(*call.player, NamedWare(call, catalogue), document.append_child("Item"));
  reply.body = ToText(document);
}

void GetGroupItem(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  pugi::xml_document document;
  auto item = document.append_child("ItemGroupItem");
  AddText(item, "Quantity", "1");
  AddText(item, "Price", std::to_string(ware.price));
  AddText(item, "PriceRetail", std::to_string(ware.price));
  AddText(item, "ItemGUID", ware.id);
  WriteItemOf(*call.player, ware, item.append_child("Item"));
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

void GetItemsOfBrand(StoreCall& call, Reply& reply) {
  const std::string brand = LowerCase(LastStep(call.path));
  WriteList(call, reply, [&](const Ware& ware) {
    return ware.price && (LowerCase(ware.brand) == brand || (!ware.brand.empty() && ware.brandId == brand));
  });
}

void GetFeaturedItems(StoreCall& call, Reply& reply) {
  constexpr int kCount = 6;
  WriteList(call, reply, [&](const Ware& ware) { return ware.price && !FindOwned(*call.player, ware); }, kCount);
}

void GetRelatedItems(StoreCall& call, Reply& reply) {
  constexpr int kCount = 4;
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  WriteList(
      call, reply,
      [&](const Ware& other) { return other.price && other.category == ware.category && other.id != ware.id; }, kCount);
}

void GetCoinGear(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCoinGearItem");
  for (const Ware& ware : Catalogue(call.world.data / "media").wares) {
    if (ware.type == "Gear") WriteItem(ware, list.append_child("CoinGearItem").append_child("Item"));
  }
  reply.body = ToText(document);
}

// The prepared reply only names its items.
void GetBundles(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  pugi::xml_document document;
  document.load_string(reply.body.c_str());
  for (const auto& found : document.select_nodes("//Item")) {
    auto item = found.node();
    const Ware* ware = catalogue.Find(item.child_value());
    item.remove_children();
    if (ware) WriteItemOf(*call.player, *ware, item);
  }
  reply.body = ToText(document);
}

void GetSingleIds(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfString");
  for (const Ware& ware : Catalogue(call.world.data / "media").wares) {
    if (ware.type == "Club" || ware.type == "Bag") AddText(list, "string", ware.gameId);
  }
  reply.body = ToText(document);
}

void GetBrands(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto brands = document.append_child("ArrayOfBrand");
  for (const Ware& ware : Catalogue(call.world.data / "media").wares) {
    const bool isKnown = brands.find_child([&](const auto& brand) { return brand.child_value("ID") == ware.brandId; });
    if (!ware.brand.empty() && !isKnown) WriteBrand(ware, brands.append_child("Brand"));
  }
  reply.body = ToText(document);
}
