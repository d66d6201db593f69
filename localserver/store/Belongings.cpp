/*
 * Keeps a player's owned items directly in the XML of the profile. A ware's type picks a row of a
 * small table that tells which list of the profile holds it, and its parts name the entries there,
 * so one ware can stand for several entries. Gear and ball effects are stored elsewhere and branch
 * off when they are given. A rental is an ordinary entry with an end time in UTC milliseconds;
 * when that time passes, the entry stays but no longer counts as usable. Changes that the client
 * must hear about are queued as events in the player.
 */
#include "store/Belongings.h"

#include <algorithm>
#include <iterator>

#include "common/Codes.h"
#include "common/Xml.h"
#include "play/Round.h"
#include "world/Boosts.h"
#include "world/Gear.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr int kBallsInASleeve = 12;
constexpr const char* kRentedUntil = "UtcRentalExpired";

// Where a profile stores the owned items of a type.
struct Shelf {
  // `list` is an element under the profile's root, `element` names new entries in it, and `id` and
  // `equipped` are the attributes with the part's id and its equipped state.
  const char *type, *list, *element, *id, *equipped;
};
constexpr Shelf kShelves[] = {{"Club", "ClubIds", "e", "ClubId", "IsInBag"},
                              {"Ball", "BallIds", "e", "BallId", "IsEquipped"},
                              {"Bag", "BagIds", "e", "BagId", "IsEquipped"},
                              {"Snack", "PowerUps", "powerUpDef", "id", "isEquipped"}};

// Null for a type without a row, such as "Gear" or "Bundle".
const Shelf* FindShelf(const std::string& type) {
  const auto found =
      std::find_if(std::begin(kShelves), std::end(kShelves), [&](const Shelf& shelf) { return shelf.type == type; });
  return found == std::end(kShelves) ? nullptr : found;
}

// The entries of all parts that the player owns.
std::vector<pugi::xml_node> Entries(const Player& player, const Ware& ware) {
  std::vector<pugi::xml_node> entries;
  const Shelf* shelf = FindShelf(ware.type);
  if (!shelf) return entries;
  const auto list = player.profile.first_child().child(shelf->list);
  // Parts without an entry are skipped, so the result can be shorter than the list of parts.
  for (const std::string& part : ware.parts) {
    if (const auto entry = list.find_child_by_attribute(shelf->id, part.c_str())) entries.push_back(entry);
  }
  return entries;
}

void WriteOwned(const Ware& ware, const pugi::xml_node& owned, bool isEquipped, pugi::xml_node item) {
  // Without an end time the attribute reads as 0 and this is far below zero, but then it is not
  // used.
  const std::int64_t rentalLeft = (owned.attribute(kRentedUntil).as_llong() - UtcMilliseconds()) / 1000;
  auto entry = item.append_child("Inventory").append_child("InventoryItem");
  AddText(entry, "ID", ware.id);
  AddText(entry, "IsEquipped", isEquipped ? "true" : "false");
  AddText(entry, "Quantity", owned.attribute("BallCount").as_string("1"));
  AddText(entry, "AllowedForResale", ware.price && !owned.attribute(kRentedUntil) ? "true" : "false");
  if (owned.attribute(kRentedUntil)) {
    AddText(entry, "RentalSecondsRemaining", std::to_string(std::max<std::int64_t>(rentalLeft, 0)));
  }
}

// The first test is needed because a missing end time reads as 0, which would look like a rental
// that ran out long ago.
bool HasRunOut(const pugi::xml_node& owned) {
  return owned.attribute(kRentedUntil) && owned.attribute(kRentedUntil).as_llong() <= UtcMilliseconds();
}

// Empty, not null, if the definition has no effect data, which is why IsBallEffect may read the
// first character.
const char* EffectCodeOf(const Ware& ware) { return ware.definition.child("ballEffectData").attribute("code").value(); }

void GiveEffect(const World& world, Player& player, const Ware& ware, int quantity) {
  auto effects = ChildOrNew(Kept(world, player, "GetBallEffects"), "BallEffects");
  auto effect = effects.find_child_by_attribute("Code", EffectCodeOf(ware));
  // There is one entry for each code, so a repeated purchase raises its count: 3 uses and a
  // quantity of 2 add 6.
  if (!effect) Set(effect = effects.append_child("e"), "Code", EffectCodeOf(ware));
  const int uses = ware.definition.child("powerUpParams").attribute("duration").as_int();
  Set(effect, "Count", effect.attribute("Count").as_int() + uses * quantity);
}

}  // namespace

bool IsBallEffect(const Ware& ware) { return *EffectCodeOf(ware); }

bool CanBeOwned(const Ware& ware) { return ware.type == "Gear" || FindShelf(ware.type); }

// The first part with an entry speaks for the whole ware. The node is empty if the player owns
// none of them.
pugi::xml_node FindOwned(const Player& player, const Ware& ware) {
  const auto entries = Entries(player, ware);
  return entries.empty() ? pugi::xml_node() : entries.front();
}

bool IsEquipped(const Player& player, const Ware& ware) {
  const Shelf* shelf = FindShelf(ware.type);
  return shelf && FindOwned(player, ware).attribute(shelf->equipped).as_bool();
}

bool IsUsable(const Player& player, const Ware& ware) {
  const auto owned = FindOwned(player, ware);
  return owned && !HasRunOut(owned);
}

// Empty for types that have no place in the bag. Classes without a line here serve as their own
// slot names, as "Driver", "Wood" and "Hybrid" do.
std::string SlotOf(const Ware& ware) {
  if (ware.type == "Ball") return "Balls";
  if (ware.type != "Club") return "";
  if (ware.clubType == "P") return "Putter";
  if (ware.clubType == "Iron") return "Irons";
  if (ware.clubType == "SW") return "SandWedge";
  if (ware.clubType == "LW" || ware.clubType == "AW") return "LobWedge";
  return ware.clubType;
}

void WriteItemOf(const Player& player, const Ware& ware, pugi::xml_node item) {
  WriteItem(ware, item);
  if (const auto owned = FindOwned(player, ware)) WriteOwned(ware, owned, IsEquipped(player, ware), item);
}

void Give(const World& world, Player& player, const Ware& ware, int quantity) {
  if (ware.type == "Gear") return AddGear(world, player, ware.name, quantity);
  if (IsBallEffect(ware)) return GiveEffect(world, player, ware, quantity);
  ReportInventoryChanged(player);
  if (ware.type == "Snack") return GiveBoost(world, player, ware.definition, quantity);
  auto profile = player.profile.first_child();
  // The type must have a shelf by now, since the pointer is not checked. CanBeOwned tells this
  // beforehand.
  const Shelf& shelf = *FindShelf(ware.type);
  auto list = profile.child(shelf.list);
  if (!list) list = profile.append_child(shelf.list);
  for (const std::string& part : ware.parts) {
    auto owned = list.find_child_by_attribute(shelf.id, part.c_str());
    if (!owned) owned = list.append_child(shelf.element);
    Set(owned, shelf.id, part);
    // Whoever is given a rented item owns it for good from now on, so the marks of the rental go.
    owned.remove_attribute("IsRented");
    owned.remove_attribute("IsExpired");
    owned.remove_attribute(kRentedUntil);
    if (ware.type == "Ball") {
      // Adds to the balls that are left: 5 balls and a quantity of 2 make 5 + 12 * 2 = 29.
      Set(owned, "BallCount", owned.attribute("BallCount").as_int() + kBallsInASleeve * quantity);
      // Must follow the new count, because the event copies the entry.
      if (IsEquipped(player, ware)) ReportBallInPlay(player);
    }
  }
}

// Give removes the marks of a rental, so they can only be written after it.
void Lend(const World& world, Player& player, const Ware& ware, std::int64_t until) {
  Give(world, player, ware, 1);
  for (const auto& entry : Entries(player, ware)) {
    Set(entry, "IsRented", true);
    Set(entry, kRentedUntil, until);
  }
}

void Take(Player& player, const Ware& ware) {
  // Entries has collected the nodes before the first one is removed, so the removal does not
  // disturb the loop.
  for (const auto& entry : Entries(player, ware)) entry.parent().remove_child(entry);
  ReportInventoryChanged(player);
}

void SetEquipped(Player& player, const Ware& ware, bool isEquipped) {
  // The shelf exists whenever the loop runs, as Entries is empty for a type without one.
  for (const auto& entry : Entries(player, ware)) Set(entry, FindShelf(ware.type)->equipped, isEquipped);
}

// Players who own an effect have a stored list of effects.
void EquipEffect(Player& player, const Ware& ware) {
  const auto kept = player.replies.find("GetBallEffects");
  if (kept == player.replies.end()) return;
  for (const auto effect : kept->second.first_child().child("BallEffects").children()) {
    // Writing the state to each entry also clears the effect that was equipped before.
    Set(effect, "IsEquipped", std::string_view(effect.attribute("Code").value()) == EffectCodeOf(ware));
  }
}

std::int64_t RentalDiscountSecondsLeft(const Player& player, const Ware& ware) {
  const auto until = FindOwned(player, ware).attribute(kRentedUntil);
  if (!until) return 0;
  // A rental that ended an hour ago leaves 172800 - 3600 = 169200 seconds. While it still runs,
  // its remaining time comes on top.
  return std::max<std::int64_t>((until.as_llong() - UtcMilliseconds()) / 1000 + kRentalDiscountSeconds, 0);
}

void NoteExpiredRentals(Player& player) {
  for (const auto club : player.profile.first_child().child("ClubIds").children()) {
    if (HasRunOut(club)) Set(club, "IsExpired", true);
  }
}

// Goes by the clock and not by the IsExpired mark, so it does not depend on NoteExpiredRentals.
bool HasEndedRentalInBag(const Player& player) {
  return std::ranges::any_of(player.profile.first_child().child("ClubIds").children(), [](const pugi::xml_node& club) {
    return club.attribute("IsInBag").as_bool() && HasRunOut(club);
  });
}

void ReportInventoryChanged(Player& player) {
  const std::string event = Begin(kBagChanged) + "/>";
  // An equal event that is still waiting covers this change too.
  if (!std::ranges::count(player.events, event)) player.events.push_back(event);
}

void ReportBallInPlay(Player& player) {
  if (!player.round || player.round->IsComplete()) return;
  const auto ball = player.profile.first_child().child("BallIds").find_child_by_attribute("IsEquipped", "true");
  pugi::xml_document document;
  // Works on a copy, so that the event's code does not end up in the profile.
  auto event = document.append_copy(ball);
  Set(event, "Code", kBallChanged);
  player.events.push_back(ElementText(event));
}

}  // namespace localserver
