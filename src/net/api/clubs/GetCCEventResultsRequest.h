/*
 * Asks the game server for the battle results of an event, chosen by event id. A battle in the
 * reply pairs a challenger with a challengee, both described by the same club type.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct BattleResultClub {
  std::int32_t winning = 0, losses = 0, wins = 0, score = 0, displayScore = 0, bonus = 0, participationBonus = 0;
  std::int32_t awardAndTop10ExtraScore = 0;
  float participationPercent = 0;
  std::string clubLogo, clubName;
  void Fields(XmlFields& f);
};

struct BattleResult {
  std::string battleId;
  /* GetCurrentBattle searches by this flag, so it must be mapped before that call can find
     anything. */
  bool isCurrentBattle = false;
  BattleResultClub challengee, challenger;
  void Fields(XmlFields& f);
};

struct GetCCEventResultsResponse : BaseResponse {
  std::vector<BattleResult> battles;

  /* A pointer, since there may be no current battle. Keep the response alive while using it. */
  const BattleResult* GetCurrentBattle() const;
  void Fields(XmlFields& f);
};

class GetCCEventResultsRequest final : public GameServerRequest<GetCCEventResultsResponse> {
 public:
  std::string eventId;

  GetCCEventResultsRequest() : GameServerRequest("GetCCEventResults") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("EventId", eventId); }
};
