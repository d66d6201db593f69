/*
 * Describes a player as shown in a list, and extends that record with an online status for search
 * results, which are gathered in a call result.
 */
#pragma once
#include "engine/data/Decimal.h"
#include "engine/data/Guid.h"
#include "net/records/PlayerInfoData.h"

struct PlayerAwardData;

// A player in a list.
struct PlayerBaseData {
  std::string userId, username;
  std::int32_t csUserId = 0;
  std::string country;
  Tier tier = Tier::Hack;
  std::int32_t level = 0;
  Decimal averageScore, reputation;
  std::optional<Guid> countryClubId;
  std::string countryClubName;
  std::vector<std::shared_ptr<PlayerAwardData>> awards;

  void Fields(XmlFields& f);
};

struct PlayerSearchData : PlayerBaseData {
  PlayerStatus status = PlayerStatus::Online;
  // This hides the base version and is not virtual, so a call through PlayerBaseData does not
  // reach it.
  void Fields(XmlFields& f);
};

struct PlayerSearchResult : CallRouterResult {
  std::vector<PlayerSearchData> players;
  void Fields(XmlFields& f);
};
