/*
 * Asks the game server how a club event stands, chosen by event id. In the reply, a battle entry
 * holds both clubs and its top-ten players, and each club holds its own award totals. Event
 * results and clash results are separate lists beside the battles.
 */
#pragma once
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct ClubAwardsInfo {
  std::int32_t numOfHoles = 0, totalGir = 0, totalBirdieOrBetter = 0, totalSandSave = 0, totalSandSaveMissed = 0;
  std::int32_t totalDistanceOfPuttsMade = 0, longestPutt = 0, longestHoledShot = 0;
  std::string longestPuttPlayerName, longestHoledShotPlayerName;
  void Fields(XmlFields& f);
};

// A club in a battle.
struct BattleClub {
  std::int32_t winning = 0, losses = 0, wins = 0, membersPlayed = 0, members = 0, score = 0;
  std::int32_t extraScore = 0, displayScore = 0;
  std::string clubLogo, clubName;
  ClubAwardsInfo awardsInfo;
  void Fields(XmlFields& f);
};

struct BattleTopTenEntry {
  float multiplier = 0;
  std::int32_t position = 0, score = 0, displayScore = 0, awardPoints = 0;
  std::string userName, countryClubName;
  // Plain bools here, although the XML carries them as the text attributes TieString and
  // IsChallengeeString.
  bool tie = false, isChallengee = false;
  void Fields(XmlFields& f);
};

// The battle that is going on.
struct BattleInfoData {
  BattleClub opponentClub, myClub;
  std::vector<BattleTopTenEntry> top10;
  // Seconds left when the reply was mapped. It does not count down, so work out the time still
  // left from endDate.
  std::int32_t timeToEnd = 0;

  // Derived from timeToEnd rather than read from the reply, so it means something only after
  // Fields has run.
  DateTime endDate;  // local time
  void Fields(XmlFields& f);
};

struct EventScore {
  std::string highScores, country, playerName;
  std::int32_t score = 0, rank = 0;
  void Fields(XmlFields& f);
};

struct ClashResult {
  std::string clubLogo, country, clubName, playerName;
  std::int32_t score = 0, rank = 0;
  void Fields(XmlFields& f);
};

struct GetCCEventBattleInfoResponse : BaseResponse {
  // A number rather than a bool, with 0 as the starting value.
  std::int32_t isChallengePending = 0;
  std::vector<BattleInfoData> battleInfo;
  std::vector<EventScore> eventResults;
  std::vector<ClashResult> clashResults;
  void Fields(XmlFields& f);
};

class GetCCEventBattleInfoRequest final : public GameServerRequest<GetCCEventBattleInfoResponse> {
 public:
  // Set this before sending; it is added as a parameter even when empty.
  std::string eventId;

  GetCCEventBattleInfoRequest() : GameServerRequest("GetCCEventBattleInfo") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("EventId", eventId); }
};
