#include <string>

#include "common/Clock.h"
#include "game/Answers.h"
#include "store/Belongings.h"
#include "store/Offers.h"
#include "world/Purse.h"

namespace localserver {

namespace {

// Removes all children but the one with this value.
void KeepOnly(pugi::xml_node list, const char* attribute, const std::string& value) {
  for (auto child = list.first_child(); child;) {
    const auto next = child.next_sibling();
    if (child.attribute(attribute).value() != value) list.remove_child(child);
    child = next;
  }
}

// A prize of the weekly coin league is paid when the player reads the result.
void PayWeeklyPrize(const World& world, Player& player, pugi::xml_node result) {
  constexpr std::int64_t kWeek = 7 * 24 * 3'600'000LL;
  AddCoins(player, result.attribute("Coins").as_llong());
  const auto rental = result.attribute("Rental");
  if (!rental) return;
  const Catalogue catalogue(world);
  const Ware* club = catalogue.Find(rental.value());
  if (club && !IsBought(player, *club)) Lend(world, player, *club, UtcMilliseconds() + kWeek);
}

}  // namespace

void GetMessage(GameCall& call, pugi::xml_node response) {
  KeepOnly(response, "MessageId", call.Parameter("MessageId"));
}

// Deletes a system message or a notice in the profile.
void ForgetMessage(GameCall& call, pugi::xml_node) {
  const std::string id = call.Parameter("MessageId");
  for (const auto& list : {call.Kept("GetMessage"), call.player->profile.first_child()}) {
    const auto message = list.find_node(
        [&](pugi::xml_node node) { return node.attribute("MessageId") && node.attribute("MessageId").value() == id; });
    if (!message) continue;
    if (message.name() == std::string("SoftCurrencyMessage")) PayWeeklyPrize(call.world, *call.player, message);
    message.parent().remove_child(message);
  }
}

}  // namespace localserver
