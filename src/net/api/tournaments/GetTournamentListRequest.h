/*
 * Asks the game server for tournaments, filtered and grouped as the public fields say. The answer
 * has one list for each possible group.
 */
#pragma once
#include "core/terms/GameType.h"
#include "net/transport/game/GameServerRequest.h"

struct TournamentListItem {
  std::string id, name;
  GameType tournamentType = GameType::None;
  bool hasEntered = false, hasPlayed = false, hasForfeited = false;
  std::int32_t slotsLeft = 0;
  void Fields(XmlFields& f);
};

// Featured tournaments, grouped as requested.
struct TournamentLists {
  std::vector<TournamentListItem> strokePlay, skillChallenge, free, premium, leaderboard, sweepstakes;

  std::vector<TournamentListItem> AllByTournamentType() const;
  // True exactly when AllByTournamentType() would return something, but without copying any items.
  bool AnyByTournamentType() const { return !strokePlay.empty() || !skillChallenge.empty(); }
  void Fields(XmlFields& f);
};

struct GetTournamentListResponse : BaseResponse {
  TournamentLists tournaments;
  void Fields(XmlFields& f);
};

class GetTournamentListRequest final : public GameServerRequest<GetTournamentListResponse> {
 public:
  // Scoped, so its TournamentType doesn't clash with the enumerator of that name in the unscoped
  // GroupBy.
  enum class FilterType { None, TournamentType, TournamentGroup, CountryClub };
  // Counting starts at 1, so EntryFee is 2 and PrizeMethod is 3. The default 0 of groupBy matches
  // none of them.
  enum GroupBy { TournamentType = 1, EntryFee, PrizeMethod };

  FilterType filterType = FilterType::None;
  std::string filterValue;
  std::int32_t groupBy = 0;  // of GroupBy

  GetTournamentListRequest() : GameServerRequest("GetTournamentList") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
