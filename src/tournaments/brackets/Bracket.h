#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/data/DateTime.h"
#include "tournaments/brackets/BracketScores.h"

struct Round;
struct TournamentData;

// A seat in the drawn bracket. Rounds 1 to 3 are split between the left and right side; the two seats of the final are
// in the middle.
struct BracketSeat {
  enum class Look { Empty, FilledInactive, FilledActive, Winner, Loser, Victory };

  int round = 1;
  bool isLeft = true;
  int index = 0;             // from the top of that half and round
  std::int32_t userId = -1;  // 0 or -1: no profile to show
  std::string name, score;
  bool isVacant = true;  // no player with a score to show
  Look look = Look::Empty;

  std::string ObjectName() const;  // "PlayerButton_left_1_0"
};

// A knock-out tournament of sixteen players, from two replies: the tournament's record with the dates of the rounds,
// and the matches. Either may be missing. Rounds are numbered from 1 to 4, the final.
struct Bracket {
  static constexpr int rounds = 4;
  static constexpr int MatchesIn(int round) { return 16 >> round; }

  std::shared_ptr<TournamentData> tournament;
  std::shared_ptr<BracketTournamentScoresResult> scores;

  int ActiveRound() const;                  // being played, or waiting for players
  const Round* FindRound(int round) const;  // null without the tournament's record
  std::int32_t Champion() const;            // 0: not decided

  struct Time {
    bool hasStarted = false, hasExpired = false;
    TimeSpan left;
  };
  Time GetTimeRemaining(int round, const DateTime& now) const;
  bool IsRoundExpired(int round, const DateTime& now) const { return GetTimeRemaining(round, now).hasExpired; }

  // Full: all players have opponents. Complete: the results are final.
  bool IsRoundFull(int round) const;
  bool IsRoundComplete(int round, const DateTime& now) const;
  bool IsRoundStarted(int round, const DateTime& now) const;
  bool IsClockRunning(const DateTime& now) const;  // of the active round

  std::vector<BracketSeat> Seats(const DateTime& now) const;  // by round; the two seats of a match are adjacent

 private:
  using Match = BracketTournamentRoundScoreData;
  std::span<const Match> MatchesOf(int round) const;
  BracketSeat::Look LookOf(const BracketSeat& seat, std::int32_t winner, const DateTime& now) const;
  std::string ShownScore(const std::string& score) const;
};
