/*
 * Answers the store's requests for lists of wares. A handler builds a Catalogue from the world,
 * gathers pointers to the wares it wants, and passes them to WritePage, which writes one page of
 * offers for the player into the reply; categories and brands are filtered and sorted on the way.
 * The pointers lead into the handler's own catalogue, so that has to live until the reply is
 * written. GetCoinGear, GetBrands and GetSingleIds write documents of their own, without pages.
 */
#include <algorithm>
#include <functional>
#include <map>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Offers.h"
#include "store/Shop.h"

namespace localserver {

namespace {

using Wares = std::vector<const Ware*>;

// Keeps the order of the catalogue, which later decides between wares that sort alike. The result
// points into catalogue.wares and is valid only as long as that vector is neither changed nor
// destroyed.
Wares Listed(const Catalogue& catalogue, const std::function<bool(const Ware&)>& isWanted) {
  Wares wares;
  for (const Ware& ware : catalogue.wares) {
    if (ware.IsListed() && isWanted(ware)) wares.push_back(&ware);
  }
  return wares;
}

bool IsAvailable(const Player& player, const Ware& ware) {
  return HasLevelFor(player, ware) && HasTierFor(player, ware);
}

// Of each kind of club and ball, the best one that the player may have, unless they own or rent it.
Wares Recommended(const Catalogue& catalogue, const Player& player) {
  Wares best;
  for (const char* category : {"Drivers", "Irons", "Putters", "Wedges", "Woods_Hybrids", "PremiumBalls"}) {
    const Wares choice = Listed(catalogue, [&](const Ware& ware) {
      // Wares without a price in credits are passed over, so those sold only for coins are never
      // recommended.
      return ware.category == category && ware.price && IsAvailable(player, ware);
    });
    // std::ranges::max must not be called on an empty range.
    if (choice.empty()) continue;
    // The highest retail price stands for the best ware. It is the retail price so that a sale
    // doesn't change the choice; of equals, the first in the catalogue wins.
    const Ware* dearest = std::ranges::max(choice, {}, &Ware::priceRetail);
    // A player who has the dearest ware gets nothing for this category, not the second dearest, so
    // the list has at most six entries and may be empty.
    if (!IsBought(player, *dearest) && !IsRenting(player, *dearest)) best.push_back(dearest);
  }
  return best;
}

// Lists the options of a set instead of the set, because they are rented individually.
Wares WithRentalDiscount(const Catalogue& catalogue, const Player& player) {
  Wares wares;
  // Goes through the whole catalogue instead of calling Listed, so a ware that isn't listed by
  // itself can still appear here.
  for (const Ware& ware : catalogue.wares) {
    if (HasRentalDiscount(player, ware)) wares.push_back(&ware);
  }
  return wares;
}

// Some categories are views of others.
bool IsInCategory(const Ware& ware, const std::string& category) {
  // The names handled here don't match a ware's own category, or not only that, so one ware can
  // turn up in several lists: a ball on sale is in "Balls", in "Sales" and in its own category. An
  // unknown name matches nothing and gives an empty list.
  if (category == "Balls") return ware.type == "Ball";
  if (category == "Bundles") return ware.type == "Bundle";
  if (category == "Drinks") return ware.category == "Drinks" || ware.category == "Enhancements";
  if (category == "CoinGear") return ware.coins > 0;
  if (category == "Sales") return ware.salePercent > 0;
  if (category == "ZazUrazRecommendedItemSubscriptions") return ware.category == "Subscriptions";
  return ware.category == category;
}

// The two halves of the filter's name work separately: "Available" checks level and tier,
// "NotAlreadyOwned" checks ownership, and "AvailableNotAlreadyOwned" does both. An empty or
// unknown filter removes nothing.
void ApplyFilter(Wares& wares, const Player& player, const std::string& filter) {
  std::erase_if(wares, [&](const Ware* ware) {
    return (filter.starts_with("Available") && !IsAvailable(player, *ware)) ||
           (filter.ends_with("NotAlreadyOwned") && IsBought(player, *ware));
  });
}

// Wares with the same key keep their order.
template <class Key>
void SortBy(Wares& wares, Key key) {
  // A multimap keeps entries with equal keys in the order of insertion, which Sort depends on. The
  // key's type is decayed because a member pointer such as &Ware::minimumLevel yields a reference,
  // which can't be stored as a key.
  std::multimap<std::decay_t<std::invoke_result_t<Key, const Ware*>>, const Ware*> sorted;
  for (const Ware* ware : wares) sorted.emplace(std::invoke(key, ware), ware);
  wares.clear();
  for (const auto& entry : sorted) wares.push_back(entry.second);
}

// Unknown orders put the cheapest first. Prices in coins come after prices in credits.
void Sort(Wares& wares, const std::string& order) {
  const auto price = [](const Ware* ware) { return std::pair(ware->coins, ware->price); };
  const auto brand = [](const Ware* ware) { return std::string_view(ware->brand.attribute("name").value()); };
  // Sorting by price first makes it the tie-breaker for the orders below: with "Brand", the wares
  // of one brand stay cheapest first.
  SortBy(wares, price);
  if (order == "PriceDescending") {
    // Wares for coins still come last: prices of 900 and 500 credits give the keys (-900, 0) and
    // (-500, 0), and 3 coins give (0, -3).
    SortBy(wares, [](const Ware* ware) { return std::pair(-ware->price, -ware->coins); });
  }
  if (order == "Newest") SortBy(wares, [](const Ware* ware) { return -CreatedOn(*ware); });
  if (order == "Brand") SortBy(wares, brand);
  if (order == "Level") SortBy(wares, &Ware::minimumLevel);
  if (order == "LevelDescending") SortBy(wares, [](const Ware* ware) { return -ware->minimumLevel; });
}

// Pages count from 1. Without a size, one page holds all.
void WritePage(const StoreCall& call, const Wares& wares, Reply& reply) {
  const auto number = [&](const char* name) {
    // atoi gives 0 for a missing or unreadable number, and negative ones are raised to 0, so 0
    // stands for "not given" below.
    return std::size_t(std::max(std::atoi(Find(call.query, name).c_str()), 0));
  };
  // The size is at least 1 even for an empty list, because it is the divisor for TotalPages.
  const std::size_t size = number("pageSize") ? number("pageSize") : std::max<std::size_t>(wares.size(), 1);
  // The page may come under either name; the larger counts, and without both it is page 1. Page 3
  // with a size of 10 starts at index 20.
  const std::size_t first = (std::max({number("pageNumber"), number("pageIndex"), std::size_t(1)}) - 1) * size;
  pugi::xml_document document;
  auto list = document.append_child("ItemList");
  auto items = list.append_child("Items");
  // A page past the end runs no round of this loop, so it has no items but still gives the totals.
  for (std::size_t i = first; i < std::min(first + size, wares.size()); ++i) {
    WriteOffer(*call.player, *wares[i], items.append_child("Item"));
  }
  AddText(list, "TotalItems", std::to_string(wares.size()));
  // Rounds up: 21 wares in pages of 10 give (21 + 9) / 10 = 3. An empty list still counts as one
  // page.
  AddText(list, "TotalPages", std::to_string(std::max<std::size_t>((wares.size() + size - 1) / size, 1)));
  reply.body = ToText(document);
}

// Filters before the page is cut, so that the totals count only what the player can leaf through.
void WriteRequestedPage(const StoreCall& call, Wares wares, Reply& reply) {
  ApplyFilter(wares, *call.player, Find(call.query, "filter"));
  Sort(wares, Find(call.query, "sort"));
  WritePage(call, wares, reply);
}

// Takes the brand's code in any case, or the ID that WriteBrand gives out. Only the wanted text is
// put in lower case, so an ID matches only if ShopIdOf writes it in lower case.
bool IsOfBrand(const Ware& ware, const std::string& idOrCode) {
  const std::string code = ware.brand.attribute("code").value(), wanted = LowerCase(idOrCode);
  return wanted == LowerCase(code) || wanted == ShopIdOf("brand " + code);
}

// For the step "/category/", a path that ends in "/category/Irons/A,B" gives "Irons" and "A,B". A
// path without the step gives an empty list, which callers must check before they take the first
// entry.
std::vector<std::string> StepsAfter(const std::string& path, const std::string& step) {
  const auto at = path.find(step);
  return at == path.npos ? std::vector<std::string>() : Split(path.substr(at + step.size()), '/');
}

}  // namespace

// Picks wares of the same category with the nearest minimum levels, leaving out the ware itself
// and the set it belongs to. For a ware of level 10, others of levels 14, 9 and 11 come out as 9,
// 11, 14, since ties keep the catalogue's order. The result points into the catalogue that was
// passed in.
std::vector<const Ware*> RelatedTo(const Catalogue& catalogue, const Ware& ware) {
  constexpr std::size_t kCount = 4;
  Wares wares = Listed(catalogue, [&](const Ware& other) {
    return other.category == ware.category && other.id != ware.id && other.gameId != ware.setId;
  });
  SortBy(wares, [&](const Ware* other) { return std::abs(other->minimumLevel - ware.minimumLevel); });
  // The minimum keeps resize from filling a short list up with null pointers.
  wares.resize(std::min(wares.size(), kCount));
  return wares;
}

void GetItems(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  Wares wares;
  for (const std::string& id : Split(Find(call.query, "idList"), ',')) {
    const Ware* ware = catalogue.FindByPart(id);
    // Several IDs can lead to the same ware, as they may name its parts, so each ware is taken
    // once, in the order asked for. Unknown IDs are skipped.
    if (ware && std::ranges::find(wares, ware) == wares.end()) wares.push_back(ware);
  }
  WritePage(call, wares, reply);
}

void GetCategory(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const auto steps = StepsAfter(call.path, "/category/");
  if (steps.empty()) throw StoreError{"ZazUraz_CategoryMissing", "No category is named."};
  const std::string& category = steps[0];
  // This has to come before the usual way, because ApplyFilter doesn't know the word and would
  // remove nothing.
  if (category == "PostRentalDiscount" || Find(call.query, "filter") == "PostRentalDiscount") {
    return WritePage(call, WithRentalDiscount(catalogue, *call.player), reply);
  }
  if (category == "Recommended") return WritePage(call, Recommended(catalogue, *call.player), reply);
  // A second step in the path narrows the category to one or more brands, divided by commas.
  const auto brands = steps.size() > 1 ? Split(steps[1], ',') : std::vector<std::string>();
  // Clients open the store on the sales if there are any, so items that the player can't buy are left out.
  const auto canBeBought = [&](const Ware& ware) {
    return IsAvailable(*call.player, ware) && !IsBought(*call.player, ware);
  };
  const auto isWanted = [&](const Ware& ware) {
    return IsInCategory(ware, category) && (category != "Sales" || canBeBought(ware)) &&
           (brands.empty() || std::ranges::any_of(brands, [&](const auto& brand) { return IsOfBrand(ware, brand); }));
  };
  WriteRequestedPage(call, Listed(catalogue, isWanted), reply);
}

void GetItemsOfBrand(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const auto steps = StepsAfter(call.path, "/brand/");
  if (steps.empty()) throw StoreError{"ZazUraz_BrandMissing", "No brand is named."};
  // Only one brand can be named here, and its snacks are left out.
  const auto isWanted = [&](const Ware& ware) { return ware.type != "Snack" && IsOfBrand(ware, steps[0]); };
  WriteRequestedPage(call, Listed(catalogue, isWanted), reply);
}

void GetFeaturedItems(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  WritePage(call, Recommended(catalogue, *call.player), reply);
}

void GetRelatedItems(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const std::string currency = Find(call.query, "currency");
  Wares wares = RelatedTo(catalogue, NamedWare(call, catalogue));
  // Asking for credits drops the wares that cost coins, and the other way round; any other value
  // drops nothing. RelatedTo has already cut the list, so fewer than four may remain.
  std::erase_if(wares, [&](const Ware* ware) { return currency == (ware->coins ? "Credits" : "Coins"); });
  WritePage(call, wares, reply);
}

// An offer in the shop's data links an item to its upgrades by gameId. Upgrades get no entry of
// their own, and appear below the item they belong to if the request asks for them with "upgrades"
// set to 1.
void GetCoinGear(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const auto offers = catalogue.Shop().child("offers");
  const auto upgradesOf = [](const pugi::xml_node& offer) { return Split(offer.attribute("upgrades").value(), ','); };
  const auto isUpgrade = [&](const Ware& ware) {
    return offers.find_child([&](const auto& offer) { return std::ranges::count(upgradesOf(offer), ware.gameId); });
  };
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCoinGearItem");
  for (const Ware* ware : Listed(catalogue, [&](const Ware& ware) { return ware.coins && !isUpgrade(ware); })) {
    auto entry = list.append_child("CoinGearItem");
    WriteOffer(*call.player, *ware, entry.append_child("Item"));
    if (call.Field("upgrades") != "1") continue;
    int number = 0;
    for (const std::string& id : upgradesOf(offers.find_child_by_attribute("item", ware->gameId.c_str()))) {
      // The number rises before the look-up, so a name shows the place in the offer's list: if the
      // second of three isn't found, UpgradeItem1 and UpgradeItem3 are written.
      const std::string name = "UpgradeItem" + std::to_string(++number);
      if (const Ware* upgrade = catalogue.Find(id))
        WriteOffer(*call.player, *upgrade, entry.append_child(name.c_str()));
    }
  }
  reply.body = ToText(document);
}

void GetBrands(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const auto category = StepsAfter(call.path, "/brands/");
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfBrand");
  for (const auto brand : catalogue.Shop().child("brands").children("brand")) {
    // A brand is shown only if at least one listed ware other than a snack belongs to it, within
    // the category if the path names one.
    const Wares wares = Listed(catalogue, [&](const Ware& ware) {
      return ware.brand == brand && ware.type != "Snack" && (category.empty() || IsInCategory(ware, category[0]));
    });
    if (!wares.empty() && !brand.attribute("isHidden").as_bool()) WriteBrand(brand, list.append_child("Brand"));
  }
  reply.body = ToText(document);
}

void GetSingleIds(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfString");
  // The temporary catalogue lives until the loop ends, because the loop binds a reference to its
  // member. A function returning a reference to the wares wouldn't extend its life in the same
  // way.
  for (const Ware& ware : Catalogue(call.world).wares) {
    if (!ware.IsOptionSet() && (!ware.clubType.empty() || ware.type == "Bag")) AddText(list, "string", ware.gameId);
  }
  reply.body = ToText(document);
}

}  // namespace localserver
