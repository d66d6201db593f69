/*
 * Asks the game server for one tournament by id and holds the full answer: its description, the
 * player's standing towards it, its payout table and its rounds. The request's id is a public
 * field that has to be set before sending. Each struct lists its own wire names in Fields, and the
 * parent's Fields reaches the nested ones.
 */
#pragma once
#include "core/terms/GameType.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/DateTime.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// One row of the payout table. Both values stay as the server's text, so code that needs numbers
// must parse them.
struct PayoutItem {
  std::string standing, payout;
  void Fields(XmlFields& f);
};

// The real hole that a hole of a club-made course stands for.
struct VirtualCourseInfoItem {
  std::int32_t virtualHoleNumber = 0;
  std::string realCourseName;
  std::int32_t realHoleNumber = 0;
  void Fields(XmlFields& f);
};

struct VirtualCourseInfo {
  std::vector<VirtualCourseInfoItem> holes;
  void Fields(XmlFields& f);
};

// One round of a tournament, with its own schedule, course and playing conditions.
struct TournamentRoundItem {
  std::int32_t roundNum = 0;
  DateTime roundStart, roundEnd;
  TournamentRoundType playType = TournamentRoundType::None;
  // Text here, although TournamentDetails keeps its field of the same name as a number; the two
  // can't be compared directly.
  std::string numOfHoles;
  bool isActiveRound = false, isPlayoff = false;
  std::string cut, wind, greenSpeed, courseId, courseName, courseDefUrl, assetUrl, dialogLogo;
  std::int32_t scorePosted = 0;
  std::string tiebreaker;
  VirtualCourseInfo virtualCourseInfo;
  void Fields(XmlFields& f);
};

// A tournament with its rounds and prizes.
struct TournamentDetails {
  std::string id, name;
  DateTime serverTimestamp, tournamentStart, tournamentEnd;
  // The fees hold the raw text, currency included. Use EntryFee() and GreenFee() for the amounts;
  // purse has no such decoder here.
  std::string entryFeeString, greenFeeString, purse;
  std::int32_t slotsBusy = 0, slotsMax = 0, scoresPosted = 0, tournamentSubtype = 0;
  std::string tournamentShortId, host, tournamentPath, tierName, tierCode;
  std::int32_t credits = 0, creditsAfter = 0;
  // Guest is the value until an answer supplies another.
  PlayerTournamentStatus playerTournamentStatus = PlayerTournamentStatus::Guest;
  std::int32_t playerTournamentStatusReason = 0;
  TournamentPrizeMethod tournamentPrizeMethod = TournamentPrizeMethod::Leaderboard;
  GameType tournamentType = GameType::None;
  std::string intro;
  std::int32_t numOfHoles = 0;
  std::string followerName, minAgeString, maxAgeString;
  bool isVipClubMemberOnly = false;
  std::vector<PayoutItem> payoutTable;
  std::vector<TournamentRoundItem> rounds;

  std::optional<std::int32_t> EntryFee() const;  // "Free" is 0; nullopt: unreadable
  // Follows the same rules as EntryFee(). Like it, this decodes the text on each call and caches
  // nothing.
  std::optional<std::int32_t> GreenFee() const;
  void Fields(XmlFields& f);
};

struct GetTournamentDetailsExtResponse : BaseResponse {
  // Optional, so check that it holds a tournament before reading it.
  std::optional<TournamentDetails> tournament;
  void Fields(XmlFields& f);
};

class GetTournamentDetailsExtRequest final : public GameServerRequest<GetTournamentDetailsExtResponse> {
 public:
  // Starts out empty; set it before the request is sent.
  std::string tournamentId;

  GetTournamentDetailsExtRequest() : GameServerRequest("GetTournamentDetailsExt") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("TournamentId", tournamentId);
  }
};
