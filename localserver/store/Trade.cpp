#include <algorithm>
#include <map>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Belongings.h"
#include "store/Shop.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/Purse.h"

namespace {

int PriceOf(const Ware& ware, int percent = 100) { return std::max(ware.price * percent / 100, 1); }

// Gear costs coins, everything else credits.
void Charge(Player& player, const Ware& ware, int price) {
  if (!ware.price || !CanBeOwned(ware)) throw StoreError{"ZazUraz_ItemCannotBePurchased", "It isn't for sale."};
  if (!Pay(player, ware.type == "Gear" ? "Coins" : "Credits", price)) {
    throw StoreError{"ZazUraz_InsufficientCredits", "The player can't pay it."};
  }
}

// A club or a bag is bought only once.
void CheckIsNew(const Player& player, const Ware& ware, std::string_view error) {
  const auto owned = FindOwned(player, ware);
  const bool isSingle = ware.type == "Club" || ware.type == "Bag";
  if (isSingle && owned && !owned.attribute("IsRented")) throw StoreError{error, "The player has it."};
}

int Quantity(const StoreCall& call) { return std::clamp(std::atoi(call.Field("quantity").c_str()), 1, 99); }

}  // namespace

void Purchase(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  CheckIsNew(*call.player, ware, "ZazUraz_PlayerAlreadyOwns");
  Charge(*call.player, ware, PriceOf(ware) * Quantity(call));
  Give(call.world, *call.player, ware, Quantity(call));
  if (call.Field("autoEquip") == "1") EquipAll(*call.player, catalogue, {&ware});
}

void Refill(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  Charge(*call.player, ware, PriceOf(ware));
  Give(call.world, *call.player, ware, 1);
}

void Rent(StoreCall& call, Reply&) {
  constexpr std::int64_t kHour = 3'600'000;
  static const std::map<std::string, int> hours = {{"Hour2", 2}, {"Day1", 24}, {"Day7", 7 * 24}, {"Day30", 30 * 24}};
  const std::string duration = call.Field("duration");
  const auto settings = LoadPrepared(call.world, nullptr, "store/zazuraz/setting/rentalcostpercentage").value();
  const auto setting = settings.first_child().find_child(
      [&](const pugi::xml_node& node) { return node.child_value("Duration") == duration; });
  if (!setting) throw StoreError{"ZazUraz_DurationInvalid", "There is no such duration: " + duration};
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  CheckIsNew(*call.player, ware, "ZazUraz_PlayerAlreadyOwnsOrRents");
  Charge(*call.player, ware, PriceOf(ware, setting.child("CostPercentage").text().as_int()));
  Lend(call.world, *call.player, ware, UtcMilliseconds() + hours.at(duration) * kHour);
}

void Gift(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world.data / "media");
  const Ware& ware = NamedWare(call, catalogue);
  Player* recipient = call.world.FindByName(call.Field("recipient"));
  if (!recipient) throw StoreError{"ZazUraz_PlayerNotFound", "There is no such player."};
  CheckIsNew(*recipient, ware, "ZazUraz_RecipientAlreadyOwns");
  Charge(*call.player, ware, PriceOf(ware) * Quantity(call));
  Give(call.world, *recipient, ware, Quantity(call));
}

// A pass for every other member, at the cost of who gives.
void GiftToClub(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world.data / "media");
  const Ware* pass = catalogue.Find("JEX_TICKET");  // the only one of the option set in the path
  if (!pass) throw StoreError{"ZazUraz_ItemNotFound", "There are no passes."};
  const auto club = ClubOf(call.world, *call.player);
  std::vector<Player*> others;
  for (const auto member : club.children("member")) {
    Player* player = call.world.FindByName(member.attribute("player").value());
    if (player && player != call.player) others.push_back(player);
  }
  if (others.empty()) throw StoreError{"CountryClub_NotMember", "There is nobody to give it to."};
  Charge(*call.player, *pass, PriceOf(*pass) * static_cast<int>(others.size()));
  pugi::xml_document document;
  auto names = document.append_child("MultiUserActionResult").append_child("Successes");
  for (Player* player : others) {
    Give(call.world, *player, *pass, 1);
    AddText(names, "string", player->username);
  }
  reply.body = ToText(document);
}
