#pragma once
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/data/DateTime.h"
#include "tournaments/brackets/BracketScores.h"

struct Round;
struct TournamentData;

// A place in the drawn tree: left and right stand the halves of rounds 1 to 3, in the middle the two of the final.
struct BracketSeat {
  enum class Look { Empty, FilledInactive, FilledActive, Winner, Loser, Victory };

  int round = 1;
  bool isLeft = true;
  int index = 0;             // from the top of that half and round
  std::int32_t userId = -1;  // 0 or -1: nobody whose profile could be shown
  std::string name, score;
  bool isVacant = true;  // without a player who has a score to show
  Look look = Look::Empty;

  std::string ObjectName() const;  // "PlayerButton_left_1_0"
};

// A knock-out tournament of sixteen, as two replies describe it: its record, with the dates of the rounds, and who met
// whom. Either may be missing. Rounds count from 1 to the final, 4.
struct Bracket {
  static constexpr int rounds = 4;
  static constexpr int MatchesIn(int round) { return 16 >> round; }

  std::shared_ptr<TournamentData> tournament;
  std::shared_ptr<BracketTournamentScoresResult> scores;

  int ActiveRound() const;                  // that is being played, or waits for its players
  const Round* FindRound(int round) const;  // absent without its record
  std::int32_t Champion() const;            // 0: not decided

  struct Time {
    bool hasStarted = false, hasExpired = false;
    TimeSpan left;
  };
  Time GetTimeRemaining(int round, const DateTime& now) const;
  bool IsRoundExpired(int round, const DateTime& now) const { return GetTimeRemaining(round, now).hasExpired; }

  // Full: everybody has an opponent. Complete: nobody can change it any more.
  bool IsRoundFull(int round) const;
  bool IsRoundComplete(int round, const DateTime& now) const;
  bool IsRoundStarted(int round, const DateTime& now) const;
  bool IsClockRunning(const DateTime& now) const;  // of the active round

  std::vector<BracketSeat> Seats(const DateTime& now) const;  // round by round, both of a match after each other

 private:
  using Match = BracketTournamentRoundScoreData;
  std::span<const Match> MatchesOf(int round) const;
  BracketSeat::Look LookOf(const BracketSeat& seat, std::int32_t winner, const DateTime& now) const;
  std::string ShownScore(const std::string& score) const;
};
