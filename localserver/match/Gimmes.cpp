/*
 * Finds the longest distance at which a putt is given, from the game's own data files. Coin games
 * look up their room by its fee; other games, and coin rooms that say so, go by the player's tier.
 */
#include "match/Gimmes.h"

#include <string>

#include "common/Definitions.h"

namespace localserver {

static double FeetOfTier(const World& world, const Match& match, const Player& player) {
  constexpr int kRanked = 1;
  if (match.type != kStrokePlay) return 0;
  const auto& app = Definitions(world.data / "media/app.xml");
  const auto rule = app.select_node(("//gimmeDef[@tier='" + std::string(player.Tier()) + "']").c_str()).node();
  // The mode of the first seat's round speaks for the whole match. Ranked games need the tier's
  // explicit permission. A tier without a rule yields an empty node, whose distance reads as 0.
  const bool isAllowed = match.seats.front().round->mode != kRanked || rule.attribute("ranked").as_bool();
  return isAllowed ? rule.attribute("distance").as_double() : 0;
}

// Coin rooms have their own rule, which stands in the configuration that clients download.
double GimmeFeet(const World& world, const Match& match, const Player& player) {
  if (!match.IsCoinGame()) return FeetOfTier(world, match, player);
  const auto& configuration = Definitions(world.data / "tablet/DynamicEnvironmentConfig/Android/Live.xml");
  const std::string query = "//PoolDetail[@entryFee='" + std::to_string(match.roomFee) + "']";
  // A fee that matches no room leaves the code empty, which ends in 0 below, so there are no
  // gimmes.
  const std::string code = configuration.select_node(query.c_str()).node().attribute("gimmeCode").value();
  if (code == "Gimme_Tier") return FeetOfTier(world, match, player);
  return code == "Gimme_4ft" ? 4 : code == "Gimme_2ft" ? 2 : code == "Gimme_1ft" ? 1 : 0;
}

}  // namespace localserver
