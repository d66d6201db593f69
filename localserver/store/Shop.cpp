#include "store/Shop.h"

#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Offers.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

const Ware* FindSet(const Catalogue& catalogue, const Ware& ware) {
  return ware.IsOptionSet() ? &ware : ware.setId.empty() ? nullptr : catalogue.Find(ware.setId);
}

const Ware& SetOf(const Catalogue& catalogue, const Ware& ware) {
  const Ware* set = FindSet(catalogue, ware);
  if (!set) throw StoreError{"ZazUraz_ItemNotFound", ware.name + " is no option of anything."};
  return *set;
}

// A set stands for its first option.
const Ware& OptionFor(const Catalogue& catalogue, const Ware& ware) {
  const auto& options = SetOf(catalogue, ware).options;
  const auto found = std::ranges::find(options, ware.id, &Ware::id);
  return found == options.end() ? options.front() : *found;
}

void WriteGroupItem(const Player& player, const Ware& option, pugi::xml_node groupItem) {
  WriteOption(option, groupItem);
  groupItem.child("Price").text() = PriceFor(player, option);
  WriteOffer(player, option, groupItem.append_child("Item"));
}

void WriteReviews(StoreCall& call, const Catalogue& catalogue, const Ware& ware, pugi::xml_node list) {
  constexpr std::int64_t kDay = 86'400'000;
  int number = 0;
  for (const auto entry : catalogue.Shop().child("reviews").children("review")) {
    ++number;
    const std::string item = entry.attribute("item").value();
    const Player* author = call.world.FindByName(entry.attribute("player").value());
    if (!author || (item != ware.gameId && item != ware.setId)) continue;
    std::string escaped;
    for (const char letter : std::string_view(entry.child_value())) escaped += "%" + ToHex({letter});
    auto review = list.append_child("Review");
    AddText(review, "ID", std::to_string(number));
    AddText(review, "ItemGUID", ware.id);
    AddText(review, "CSUserID", std::to_string(author->csUserId));
    AddText(review, "CSUsername", author->username);
    AddText(review, "ReviewText", escaped);
    AddText(review, "IsApproved", "true");
    AddText(review, "CreatedOn", WriteDate(UtcMilliseconds() - entry.attribute("daysOld").as_int() * kDay));
  }
}

void WriteWrapper(StoreCall& call, const Catalogue& catalogue, const Ware& ware, Reply& reply) {
  pugi::xml_document document;
  auto wrapper = document.append_child("ItemWrapper");
  WriteOffer(*call.player, ware, wrapper.append_child("Item"));
  auto options = wrapper.append_child("ItemGroupItems"), contents = wrapper.append_child("ItemSetItems");
  for (const Ware& option : ware.options) WriteGroupItem(*call.player, option, options.append_child("ItemGroupItem"));
  for (const Ware& content : ware.contents) {
    auto entry = contents.append_child("ItemSetItem");
    AddText(entry, "Quantity", "1");
    WriteOffer(*call.player, content, entry.append_child("Item"));
  }
  if (Has(call.query, "related")) {
    auto related = wrapper.append_child("RelatedItems");
    for (const Ware* other : RelatedTo(catalogue, ware)) WriteOffer(*call.player, *other, related.append_child("Item"));
  }
  if (Has(call.query, "reviews")) WriteReviews(call, catalogue, ware, wrapper.append_child("Reviews"));
  reply.body = ToText(document);
}

void ReplyWithItem(const StoreCall& call, const Ware& ware, Reply& reply) {
  pugi::xml_document document;
  WriteOffer(*call.player, ware, document.append_child("Item"));
  reply.body = ToText(document);
}

void ReplyWithOption(const StoreCall& call, const Ware& option, Reply& reply) {
  pugi::xml_document document;
  WriteGroupItem(*call.player, option, document.append_child("ItemGroupItem"));
  reply.body = ToText(document);
}

// A prepared reply only names its items.
void FillInItems(const StoreCall& call, pugi::xml_document& document) {
  const Catalogue catalogue(call.world);
  for (const auto& found : document.select_nodes("//Item")) {
    auto item = found.node();
    const std::string id = item.child_value();
    item.remove_children();
    if (const Ware* ware = catalogue.Find(id)) {
      WriteOffer(*call.player, *ware, item);
    } else {
      AddText(item, "GameObjectID", id);  // An iron isn't sold by itself.
    }
  }
}

// The letter by which the client names a club of a tournament's set.
std::string LetterOf(const std::string& clubType) {
  if (clubType == "Wood") return "3W";
  if (clubType == "AW") return "W";
  return clubType.size() > 2 ? clubType.substr(0, 1) : clubType;
}

}  // namespace

const Ware& NamedWare(const StoreCall& call, const Catalogue& catalogue) {
  const auto steps = Split(call.path, '/');  // "zazuraz", the kind of call, then the item
  const Ware* ware = steps.size() > 2 ? catalogue.FindByPart(steps[2] == "related" ? steps.back() : steps[2]) : nullptr;
  if (!ware) throw StoreError{"ZazUraz_ItemNotFound", "This item is not sold any more."};
  return *ware;
}

void GetItem(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const Ware& ware = NamedWare(call, catalogue);
  // Clients request a membership by the id that the player owns, but show its whole set.
  const bool wantsSet = Has(call.query, "returnParent") || ware.Benefit() == "PremierMembership";
  const Ware* set = wantsSet ? FindSet(catalogue, ware) : nullptr;
  WriteWrapper(call, catalogue, set ? *set : ware, reply);
}

void GetReplacement(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const Ware& ware = NamedWare(call, catalogue);
  const Ware* successor = catalogue.Find(ware.Data().attribute("replacementId").value());
  WriteWrapper(call, catalogue, successor ? *successor : ware, reply);
}

void GetGroupParent(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  ReplyWithItem(call, SetOf(catalogue, NamedWare(call, catalogue)), reply);
}

void GetSetParent(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  ReplyWithItem(call, NamedWare(call, catalogue), reply);
}

void GetGroupItem(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  ReplyWithOption(call, OptionFor(catalogue, NamedWare(call, catalogue)), reply);
}

void GetGroupItemForLevel(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const std::string name = Split(call.path, '/').back();
  const Player* player = call.world.FindByNumber(name);
  if (!player) player = call.world.FindByName(name);
  if (!player) throw StoreError{"ZazUraz_PlayerNotFound", "There is no such player."};
  for (const Ware& option : SetOf(catalogue, NamedWare(call, catalogue)).options) {
    if (HasLevelFor(*player, option)) return ReplyWithOption(call, option, reply);
  }
  throw StoreError{"ZazUraz_RecipientLevelInvalid", "There is none for the player's level."};
}

void GetRefill(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const Ware& ware = NamedWare(call, catalogue);
  const Ware& option = OptionFor(catalogue, ware);
  pugi::xml_document document;
  auto item = document.append_child("RefillableItem");
  AddText(item, "ItemType", option.type);
  AddText(item, "ItemSubType", option.type);
  AddText(item, "ParentItemID", SetOf(catalogue, ware).id);
  AddText(item, "ChildItemID", option.id);
  AddText(item, "GroupKey", option.groupKey);
  AddText(item, "Name", option.name);
  AddText(item, "Price", std::to_string(option.price));
  reply.body = ToText(document);
}

void GetReviews(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  pugi::xml_document document;
  WriteReviews(call, catalogue, NamedWare(call, catalogue), document.append_child("ArrayOfReview"));
  reply.body = ToText(document);
}

void GetCustomClubs(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const std::string id = Split(call.path, '/').back();
  const auto set = catalogue.Shop().child("customSets").find_child_by_attribute("id", id.c_str());
  if (!set) throw StoreError{"ZazUraz_ItemNotFound", "There is no such set of clubs: " + id};
  pugi::xml_document document, items;
  auto list = document.append_child("ArrayOfCustomClub");
  for (const std::string& gameId : Split(set.attribute("items").value(), ',')) {
    const Ware* ware = catalogue.Find(gameId);
    if (!ware) continue;
    const auto item = items.append_child("Item");
    WriteItem(*ware, item);
    auto club = list.append_child("CustomClub");
    for (const char* name : {"ID", "GameObjectID", "Name", "Distance", "Trajectory", "Precision", "Forgiveness",
                             "MeterSpeed", "ShotShaping", "Spin", "Balance"}) {
      club.append_copy(item.child(name));
    }
    AddText(club, "Type", LetterOf(ware->clubType));
    AddText(club, "Image", item.child_value("ImageLarge"));
    AddText(club, "Logo", item.child("Brand").child_value("Logo"));
  }
  reply.body = ToText(document);
}

void GetBundles(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  document.load_string(reply.body.c_str());
  FillInItems(call, document);
  reply.body = ToText(document);
}

void GetBillboards(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  document.load_string(reply.body.c_str());
  FillInItems(call, document);
  for (const auto& found : document.select_nodes("//ImageURL")) {
    found.node().text() = (call.world.address + "/store/promos/" + found.node().child_value()).c_str();
  }
  reply.body = ToText(document);
}

}  // namespace localserver
