/*
 * Answers two requests about a player's equipment: one sends the stored clubs, balls and bags, the
 * other packs the wares that the client names by part ids.
 */
#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "store/BagLayout.h"
#include "store/Belongings.h"

namespace localserver {

void GetInventory(GameCall& call, pugi::xml_node response) {
  // Runs before the lists are copied, so that whatever it changes in the profile reaches this
  // reply.
  NoteExpiredRentals(*call.player);
  Set(response, "DateTime", UtcMilliseconds());
  Set(response, "RentalPurchaseDiscountPercent", kRentalDiscountPercent);
  Set(response, "RentalPurchaseDiscountSeconds", kRentalDiscountSeconds);
  for (const char* list : {"ClubIds", "BallIds", "BagIds"}) {
    response.append_copy(call.player->profile.first_child().child(list));
  }
}

// The reply lists the clubs that are in the bag.
void SaveBag(GameCall& call, pugi::xml_node response) {
  const Catalogue catalogue(call.world);
  std::vector<const Ware*> wares;
  for (const std::string& id : Split(call.Parameter("BallId") + ";" + call.Parameter("ClubIds"), ';')) {
    if (id.empty()) continue;
    const auto ware = std::ranges::find_if(catalogue.wares, [&](const Ware& one) {
      return std::ranges::count(one.parts, id) && FindOwned(*call.player, one);
    });
    if (ware == catalogue.wares.end()) throw GameError{kNotFound, "the player doesn't own " + id};
    // Compares addresses within the catalogue, which must therefore outlive `wares`.
    if (!std::ranges::count(wares, &*ware)) wares.push_back(&*ware);  // a set has many irons
  }
  // Reached only when every id was matched, so a single id that isn't owned leaves the bag as it
  // was.
  Pack(*call.player, catalogue, wares);
  auto clubs = response.append_child("ClubIds");
  for (const auto club : call.player->profile.first_child().child("ClubIds").children()) {
    if (club.attribute("IsInBag").as_bool()) clubs.append_copy(club);
  }
}

}  // namespace localserver
