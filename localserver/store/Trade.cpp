/*
 * Carries out the shop's sales: buying, refilling, renting and giving to a player or a club. Each
 * handler builds a catalogue, finds the ware that the request means, makes its checks and then
 * calls Charge, which throws if the player can't pay. Goods are handed over after that, so a
 * refusal costs nothing and delivers nothing. Purchases and refills go through Deliver, which also
 * queues events for the client; rentals go through Lend and gifts through PostGift.
 */
#include <algorithm>
#include <charconv>
#include <cmath>
#include <map>

#include "common/Codes.h"
#include "common/Xml.h"
#include "store/BagLayout.h"
#include "store/Belongings.h"
#include "store/Offers.h"
#include "store/Shop.h"
#include "world/Boosts.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/Inbox.h"
#include "world/Prepared.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace localserver {

namespace {

// The option with the request's key. The key is ignored if the path names an option: a wedge's key is only its style.
const Ware& ChosenWare(const StoreCall& call, const Catalogue& catalogue) {
  // The result refers to the named ware or to one of its options. Without a key, the first option
  // is taken.
  const Ware& named = NamedWare(call, catalogue);
  if (!named.IsOptionSet()) return named;
  const std::string key = call.Field("groupKey");
  if (key.empty()) return named.options.front();
  const auto found = std::ranges::find(named.options, key, &Ware::groupKey);
  if (found == named.options.end()) throw StoreError{"ZazUraz_GroupItemNotFound", "There is no such option: " + key};
  return *found;
}

bool IsOwnedOnce(const Ware& ware) { return !ware.clubType.empty() || ware.type == "Bag"; }

// Wares that are owned once can be bought singly, others up to 999 at a time. Text such as "12x"
// is refused because parsing stops before its end. Empty or overflowing text leaves quantity at 0,
// which the lower bound refuses.
int Quantity(const StoreCall& call, const Ware& ware) {
  const std::string text = call.Field("quantity");
  int quantity = 0;
  const char* end = text.data() + text.size();
  const bool isNumber = std::from_chars(text.data(), end, quantity).ptr == end;
  if (!isNumber || quantity < 1 || quantity > (IsOwnedOnce(ware) ? 1 : 999))
    throw StoreError{"ZazUraz_QuantityInvalid", "Not so many: " + text};
  return quantity;
}

// Players who are paying while a sale ends still get its price.
int PriceDue(const StoreCall& call, const Ware& ware, int (*priceFor)(const Player&, const Ware&)) {
  // The order matters: the present price is taken first, then the clock object is created, and the
  // second catalogue is built while that object exists. The ware is chosen again from this
  // catalogue because the caller's ware belongs to the present one. If a sale at 80 ended half a
  // minute ago and the price is now 100, the player pays 80.
  constexpr std::int64_t kMinute = 60'000;
  const int price = priceFor(*call.player, ware);
  const TimeOf then(UtcMilliseconds() - kMinute);
  const Catalogue catalogue(call.world);
  return std::min(price, priceFor(*call.player, ChosenWare(call, catalogue)));
}

// A price of 0 marks a ware that isn't for sale.
void CheckCanBuy(const World& world, const Player& player, const Ware& ware) {
  if (!ware.price) throw StoreError{"ZazUraz_ItemCannotBePurchased", "It isn't for sale."};
  if (ware.Benefit() == "CountryClubCourse" && !ClubOf(world, player)) {
    throw StoreError{"CountryClub_NotMember", "Only clubs can build courses. Join one first."};
  }
  if (IsBought(player, ware)) throw StoreError{"ZazUraz_PlayerAlreadyOwns", "Already owned."};
}

// The limits are the same for buyers and recipients; isRecipient changes just the name of the
// error, while the message names the player who was checked.
void CheckLimits(const Player& player, const Ware& ware, bool isRecipient = false) {
  if (!HasLevelFor(player, ware)) {
    throw StoreError{isRecipient ? "ZazUraz_RecipientLevelInvalid" : "ZazUraz_PlayerLevelInvalid",
                     "It is not for the level of " + player.username + "."};
  }
  if (!HasTierFor(player, ware)) {
    throw StoreError{isRecipient ? "ZazUraz_RecipientTierInvalid" : "ZazUraz_PlayerTierInvalid",
                     "It is not for the tier of " + player.username + "."};
  }
}

// Call this after all other checks and before anything is handed over, as the exception is what
// stops the sale.
void Charge(Player& player, int price, const char* balance = "Credits") {
  if (!Pay(player, balance, price)) throw StoreError{"ZazUraz_InsufficientCredits", "The player can't afford it."};
}

// The client waits for event 170 before it shows the packs.
void DeliverPacks(const World& world, Player& player, const Ware& pack, int quantity) {
  // The reward and the event are separate nodes of one scratch document. Grant has to run before
  // the copy, because the event takes its GearPacks from the reward node that was passed to Grant.
  pugi::xml_document document;
  auto reward = document.append_child("reward"), event = document.append_child("e");
  Set(reward, "Type", "AddApparelPack");
  Set(reward, "Code", pack.gameId);
  Set(reward, "Quantity", quantity);
  Grant(world, player, reward);
  Set(event, "Code", kPacksSold);
  event.append_copy(reward.child("GearPacks"));
  player.events.push_back(ElementText(event));
}

void AnnouncePiece(Player& player, const Ware& piece, int quantity) {
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", kGearSold);
  auto entry = event.append_child("GearItems").append_child("e");
  Set(entry, "GearCode", piece.name);
  // A piece whose definition has no level is announced as level 1.
  Set(entry, "Level", piece.definition.attribute("level").as_int(1));
  Set(entry, "Count", quantity);
  player.events.push_back(ElementText(event));
}

void Deliver(const World& world, Player& player, const Ware& ware, int quantity) {
  // The player's quantity counts wares, and a ware can hold several units: 3 wares of 15 units
  // deliver 45. Packs return early because DeliverPacks does both the granting and the announcing.
  const int count = quantity * ware.quantity;
  if (ware.IsPack()) return DeliverPacks(world, player, ware, count);
  Provide(world, player, ware, count);
  if (ware.type == "Gear") AnnouncePiece(player, ware, count);
}

// Members can keep a one-day rental for longer.
int HoursOf(const std::string& duration, const Player& player) {
  // For one day, a membership of value 2 gives 24 + 12 * 2 = 48 hours; other durations ignore it.
  // The lookup throws std::out_of_range for a duration that isn't in this map, so a new one has to
  // be added here as well as to the settings.
  static const std::map<std::string, int> hours = {{"Hour2", 2}, {"Day1", 24}, {"Day7", 7 * 24}, {"Day30", 30 * 24}};
  const int membership = int(MembershipOf(player));
  return hours.at(duration) + (duration == "Day1" ? 12 * membership : 0);
}

// Rounded up from single precision, as the client shows it.
int RentalPriceOf(const StoreCall& call, const Ware& ware, const std::string& duration) {
  // The settings come from the prepared reply that also answers the client's request for them, so
  // both sides calculate with the same percentages.
  const auto settings = LoadPrepared(call.world, nullptr, "store/zazuraz/setting/rentalcostpercentage").value();
  const auto setting = settings.first_child().find_child(
      [&](const pugi::xml_node& node) { return node.child_value("Duration") == duration; });
  if (!setting) throw StoreError{"ZazUraz_DurationInvalid", "There is no such duration: " + duration};
  const bool isVip = call.player->profile.first_child().attribute("IsVipClubMember").as_bool();
  const float percent = setting.child(isVip ? "VipCostPercentage" : "CostPercentage").text().as_float();
  // With 10 percent of 999 the result is 99.9, so 100 is charged. Doing this in double could land
  // on the other side of a whole number and differ from the price the client shows.
  return static_cast<int>(std::ceil(percent * static_cast<float>(ware.priceRetail) / 100));
}

// The same number of passes for each member; larger packs are cheaper. The client also rounds the price down.
int PriceForClub(const Catalogue& catalogue, const Ware& passes, int members) {
  // The discount depends on the passes per member, not on the total. The unit price is that of the
  // ware the catalogue finds by gameId. With a price of 7, 3 members and 5 passes each, 105 * 95 /
  // 100 gives 99. The multiplication comes first so that rounding happens once.
  const int percent = passes.quantity >= 50 ? 90 : passes.quantity >= 25 ? 92 : passes.quantity >= 5 ? 95 : 100;
  return catalogue.Find(passes.gameId)->price * members * passes.quantity * percent / 100;
}

}  // namespace

void Purchase(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world);
  const Ware& ware = ChosenWare(call, catalogue);
  const int quantity = Quantity(call, ware);
  CheckCanBuy(call.world, *call.player, ware);
  CheckLimits(*call.player, ware);
  // PriceDue gives the price of one ware, hence the multiplication.
  Charge(*call.player, PriceDue(call, ware, PriceFor) * quantity);
  Deliver(call.world, *call.player, ware, quantity);
  // Equipping comes after delivery, when the player has the item to put in the bag.
  if (call.Field("autoEquip") == "1") PutInBag(*call.player, catalogue, *catalogue.Find(ware.gameId));
}

// Buys more of a consumable item, regardless of the player's level.
void Refill(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world);
  const Ware& ware = ChosenWare(call, catalogue);
  // A refill is one ware per request, and no quantity is read. It costs the present price, without
  // the minute of grace that PriceDue gives.
  if (!ware.price || (ware.type != "Ball" && ware.type != "Snack")) {
    throw StoreError{"ZazUraz_ItemCannotBeRefilled", "It isn't used up."};
  }
  Charge(*call.player, ware.price);
  Deliver(call.world, *call.player, ware, 1);
}

// Coins pay for a week. Two hours are the free trial that a new level offers.
void Rent(StoreCall& call, Reply&) {
  constexpr std::int64_t kHour = 3'600'000;
  const Catalogue catalogue(call.world);
  const Ware& ware = ChosenWare(call, catalogue);
  const std::string duration = call.Field("duration");
  // A ware with a coin price costs that many coins. Otherwise coins is 0, which makes the two-hour
  // trial free, and longer rentals cost a percentage of the retail price. An unknown duration is
  // already refused in RentalPriceOf.
  const int price = ware.coins || duration == "Hour2" ? ware.coins : RentalPriceOf(call, ware, duration);
  const char* balance = ware.coins ? "Coins" : "Credits";
  if (ware.clubType.empty() || !ware.IsForSale() || call.Field("currency") != balance) {
    throw StoreError{"ZazUraz_ItemCannotBeRented", "It can't be rented for that."};
  }
  // For coins, just seven days are accepted. For credits, two hours and the promotion must come
  // together: "Hour2" without promoType "Rental" is refused, and so is "Day1" with it.
  if (ware.coins ? duration != "Day7" : (duration == "Hour2") != (call.Field("promoType") == "Rental")) {
    throw StoreError{"ZazUraz_DurationInvalid", "It can't be rented for so long: " + duration};
  }
  // A club that was not rented has no such attribute and yields 0, which lies in the past.
  const auto rentedUntil = [&](const Ware& club) {
    return FindOwned(*call.player, club).attribute("UtcRentalExpired").as_llong();
  };
  if (IsBought(*call.player, ware) || rentedUntil(ware) > UtcMilliseconds()) {
    throw StoreError{"ZazUraz_PlayerAlreadyOwnsOrRents", "Already owned."};
  }
  CheckLimits(*call.player, ware);
  Charge(*call.player, price, balance);
  const std::int64_t until = UtcMilliseconds() + HoursOf(duration, *call.player) * kHour;
  // A bundle is lent club by club. Clubs already bought are left out, and the later end wins: if
  // one club is rented for five more days, a one-day rental of the bundle doesn't shorten that.
  for (const Ware& club : ware.type == "Bundle" ? ware.contents : std::vector{ware}) {
    if (!IsBought(*call.player, club))
      Lend(call.world, *call.player, club, std::max<std::int64_t>(until, rentedUntil(club)));
  }
}

// Ownership, level and tier are checked for the recipient, while the price is taken from the
// caller.
void Gift(StoreCall& call, Reply&) {
  const Catalogue catalogue(call.world);
  const Ware& ware = ChosenWare(call, catalogue);
  const int quantity = Quantity(call, ware);
  Player* recipient = call.world.FindByName(call.Field("recipient"));
  if (!recipient) throw StoreError{"ZazUraz_PlayerNotFound", "There is no such player."};
  if (!ware.price) throw StoreError{"ZazUraz_ItemCannotBeGifted", "It isn't for sale."};
  // A gift that still waits counts as owned for wares that are owned once, so two givers can't
  // send the same club. Wares that can be held in numbers may be sent again.
  if (IsBought(*recipient, ware) || (IsOwnedOnce(ware) && HasGiftWaiting(call.world, *recipient, ware))) {
    throw StoreError{"ZazUraz_RecipientAlreadyOwns", "Already owned."};
  }
  CheckLimits(*recipient, ware, true);
  Charge(*call.player, PriceDue(call, ware, GiftPriceFor) * quantity);
  PostGift(call.world, *call.player, *recipient, ware, quantity * ware.quantity, call.Field("message"));
}

// Buys passes for all other active members of the caller's club.
void GiftToClub(StoreCall& call, Reply& reply) {
  const Catalogue catalogue(call.world);
  const Ware& passes = ChosenWare(call, catalogue);
  if (passes.Benefit() != "CountryClubTicket") throw StoreError{"ZazUraz_ItemCannotBeGifted", "These are no passes."};
  const auto club = ClubOf(call.world, *call.player);
  auto others = ActiveMembersOf(call.world, club);
  // The caller is removed before the price is worked out, so they neither pay for themselves nor
  // get a pass. An empty list is refused before anything is charged.
  std::erase(others, call.player);
  if (others.empty()) throw StoreError{"CountryClub_NotMember", "There is nobody to give it to."};
  Charge(*call.player, PriceForClub(catalogue, passes, static_cast<int>(others.size())));
  pugi::xml_document document;
  // The reply names each member to whom passes were posted.
  auto names = document.append_child("MultiUserActionResult").append_child("Successes");
  for (Player* player : others) {
    PostGift(call.world, *call.player, *player, passes, passes.quantity, "");
    AddText(names, "string", player->username);
  }
  reply.body = ToText(document);
}

}  // namespace localserver
