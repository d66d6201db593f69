#pragma once
#include "engine/data/XmlFields.h"

// The platform game service's ids for awards and leaderboards, from "GameServiceIdConfig.xml".
struct GameServiceIDsConfig {
  static constexpr const char* XmlName = "resources";

  struct GameServiceId {
    std::string name, id;
    void Fields(XmlFields& f);
  };
  struct GameServiceIds {
    std::string environment;
    std::vector<GameServiceId> gameServiceId;  // from a key to the platform's id
    void Fields(XmlFields& f);
  };

  std::vector<GameServiceId> awardIdToGameServiceId;  // from the game's name to that key
  std::vector<GameServiceIds> gameServiceIds;
  void Fields(XmlFields& f);
  static GameServiceIDsConfig& Instance();

  std::string FindIdByName(std::string_view name) const;  // in this environment; empty when there is none
};
