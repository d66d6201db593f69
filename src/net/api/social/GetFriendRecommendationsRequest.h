/*
 * Fetches suggested friends for the player. The request needs no parameters; each result pairs a
 * player record with the reason and a mutual friend.
 */
#pragma once
#include "core/terms/Tier.h"
#include "engine/data/Decimal.h"
#include "net/records/CallRouterEnums.h"
#include "net/records/PlayerAwards.h"
#include "net/transport/game/GameServerRequest.h"

struct RecommendedPlayerData {
  Decimal averageScore;
  std::string country, countryClubName;
  std::int32_t csUserId = 0, level = 0;
  Tier tier = Tier::Hack;
  std::string userId, username;
  // Held by pointer because an entry may be a derived TournamentAwardData, which would be sliced
  // if stored by value.
  std::vector<std::shared_ptr<PlayerAwardData>> awards;
  void Fields(XmlFields& f);
};

// A recommended player, and the reason for the recommendation.
struct RecommendationResult {
  // Keeps the value Other until the reply supplies a type.
  RecommendationType recommendationType = RecommendationType::Other;
  std::string mutualFriend;
  RecommendedPlayerData player;
  void Fields(XmlFields& f);
};

struct GetFriendRecommendationsResponse : BaseResponse {
  std::vector<RecommendationResult> recommendedFriends;
  void Fields(XmlFields& f);
};

class GetFriendRecommendationsRequest final : public GameServerRequest<GetFriendRecommendationsResponse> {
 public:
  GetFriendRecommendationsRequest() : GameServerRequest("GetFriendRecommendations") {}
};
