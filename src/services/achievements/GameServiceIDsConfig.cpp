/*
 * Reads the platform's ids from XML and finds the id for a name in two steps, since the ids differ
 * by environment but the names don't.
 */
#include "services/achievements/GameServiceIDsConfig.h"

#include "core/config/EnvironmentConfig.h"
#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

GameServiceIDsConfig& GameServiceIDsConfig::Instance() { return Downloaded<GameServiceIDsConfig>(); }

void GameServiceIDsConfig::Fields(XmlFields& f) {
  // Without this element the map stays empty, and every lookup gives an empty id.
  if (XmlFields map = f.FirstChild("gameServiceIdMap")) {
    map.List("awardIdToGameServiceId", "gameServiceId", awardIdToGameServiceId);
  }
  f.List("gameServiceIds", "gameServiceIds", gameServiceIds);
}
void GameServiceIDsConfig::GameServiceIds::Fields(XmlFields& f) {
  f.Attribute("environment", environment);
  f.List(nullptr, "gameServiceId", gameServiceId);
}
void GameServiceIDsConfig::GameServiceId::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("id", id);
}

// If the map turns "birdie_1" into "key7", and the current environment lists "key7" with id "abc",
// then "birdie_1" gives "abc". An unknown environment, name or key gives an empty text.
std::string GameServiceIDsConfig::FindIdByName(std::string_view name) const {
  const auto* ids =
      FindFirst(gameServiceIds, &GameServiceIds::environment, EnvironmentConfig::Instance().environmentName);
  const auto* key = FindFirst(awardIdToGameServiceId, &GameServiceId::name, name);
  const auto* id = ids && key ? FindFirst(ids->gameServiceId, &GameServiceId::name, key->id) : nullptr;
  return id ? id->id : "";
}
