#include "match/Gimmes.h"

#include <string>

static double FeetOfTier(const World& world, const Match& match, const Player& player) {
  constexpr int kRanked = 1;
  if (match.type != kStrokePlay) return 0;
  pugi::xml_document app;
  app.load_file((world.data / "media/app.xml").c_str());
  const auto rule = app.select_node(("//gimmeDef[@tier='" + std::string(player.Tier()) + "']").c_str()).node();
  const bool isAllowed = match.seats.front().round->mode != kRanked || rule.attribute("ranked").as_bool();
  return isAllowed ? rule.attribute("distance").as_double() : 0;
}

// Coin rooms have a rule of their own, which players read in the downloaded configuration.
double GimmeFeet(const World& world, const Match& match, const Player& player) {
  if (!match.IsCoinGame()) return FeetOfTier(world, match, player);
  pugi::xml_document configuration;
  configuration.load_file((world.data / "tablet/DynamicEnvironmentConfig/Android/Live.xml").c_str());
  const std::string query = "//PoolDetail[@entryFee='" + std::to_string(match.entryFee) + "']";
  const std::string code = configuration.select_node(query.c_str()).node().attribute("gimmeCode").value();
  if (code == "Gimme_Tier") return FeetOfTier(world, match, player);
  return code == "Gimme_4ft" ? 4 : code == "Gimme_2ft" ? 2 : code == "Gimme_1ft" ? 1 : 0;
}
