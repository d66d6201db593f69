/*
 * Works out the state of a knockout bracket from the tournament's record and the matches of each
 * round. `FindRound` and `MatchesOf` deal with absent data, so the tests built on them need few
 * checks of their own. `Seats` walks through all rounds and asks `LookOf` for each occupied seat,
 * which combines those tests with the champion and the match's winner. Rounds count from 1, the
 * one numbered `rounds` is the final, and `now` is passed in so that one pass uses a single
 * moment.
 */
#include "tournaments/brackets/Bracket.h"

#include <algorithm>

#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "engine/data/Format.h"
#include "tournaments/TournamentData.h"

static const std::string withdrawn = "WD";
static constexpr std::int32_t nobody = -1;

std::string BracketSeat::ObjectName() const {
  // The left seat with index 0 in round 1 is "PlayerButton_left_1_0".
  return Format("PlayerButton_{0}_{1}_{2}", {std::string(isLeft ? "left" : "right"), round, index});
}

// ---- Rounds
int Bracket::ActiveRound() const { return tournament ? tournament->currentRound : 1; }

const Round* Bracket::FindRound(int round) const {
  // For round 0 this wraps to a huge number, which is harmless as the range of `round` is checked
  // before the index is used.
  const auto index = std::size_t(round - 1);
  const bool isThere = tournament && round >= 1 && round <= rounds && index < tournament->rounds.size();
  return isThere ? &tournament->rounds[index] : nullptr;
}

std::span<const Bracket::Match> Bracket::MatchesOf(int round) const {
  if (!scores || !scores->bracketTournamentScores) return {};
  const auto found = scores->bracketTournamentScores->find(round);
  if (found == scores->bracketTournamentScores->end()) return {};
  // A view into `scores`, valid only as long as that data is unchanged. Matches beyond the
  // expected number are cut off.
  const std::span<const Match> all = found->second;
  return all.first(std::min(all.size(), std::size_t(MatchesIn(round))));
}

Bracket::Time Bracket::GetTimeRemaining(int round, const DateTime& now) const {
  const Round* record = FindRound(round);
  // Before the start both flags stay false. At the exact end date the round is still running, with
  // zero time left.
  if (!record || now < record->startDate) return {};
  if (now > record->endDate) return {.hasStarted = true, .hasExpired = true};
  return {.hasStarted = true, .left = record->endDate - now};
}

static bool HasOpponents(const BracketTournamentRoundScoreData& match) {
  // One sign is enough that a match has its players: two real ids, two ids of -1, two scores, a
  // winner or a withdrawal. The smaller id is tested, so a single real player doesn't count.
  const bool hasPlayers =
      std::min(match.csUserId1, match.csUserId2) >= 1 || (match.csUserId1 == nobody && match.csUserId2 == nobody);
  const bool hasScores = !match.score1.empty() && !match.score2.empty();
  return hasPlayers || hasScores || match.winnerCsUserId >= 1 || match.score1 == withdrawn || match.score2 == withdrawn;
}

bool Bracket::IsRoundFull(int round) const {
  // Only the first round is checked for missing players; later rounds always count as full.
  if (round != 1) return true;
  const auto matches = MatchesOf(round);
  // The number is compared as well, because `all_of` is also true for an empty list.
  return int(matches.size()) == MatchesIn(round) && std::ranges::all_of(matches, HasOpponents);
}

// A match is final once both players have withdrawn. All other matches stay open until the round's time is over.
bool Bracket::IsRoundComplete(int round, const DateTime& now) const {
  if (!scores || !scores->bracketTournamentScores) return false;
  // Rounds outside the bracket count as complete, but only once there are scores.
  if (round < 1 || round > rounds) return true;
  // A winner of 0 keeps a match open even after two withdrawals. A round without matches has
  // nothing open and so counts as complete.
  const bool isOpen = std::ranges::any_of(MatchesOf(round), [](const Match& match) {
    return match.winnerCsUserId == 0 || match.score1 != withdrawn || match.score2 != withdrawn;
  });
  return !isOpen || IsRoundExpired(round, now);
}

bool Bracket::IsRoundStarted(int round, const DateTime& now) const {
  return !MatchesOf(round).empty() && IsRoundFull(round) && !IsRoundComplete(round, now);
}

bool Bracket::IsClockRunning(const DateTime& now) const {
  const Time time = GetTimeRemaining(ActiveRound(), now);
  return time.hasStarted && !time.hasExpired && IsRoundFull(ActiveRound());
}

// The final is decided once both players have a score, or one of them has withdrawn.
std::int32_t Bracket::Champion() const {
  const auto final = MatchesOf(rounds);
  if (final.empty()) return 0;
  const Match& match = final.front();
  // A missing score is accepted if the player exists and the opponent has withdrawn. With "WD"
  // against an empty score of player 7, the final is decided and its winner is returned; 0 means
  // that there is no champion yet.
  const auto counts = [](const std::string& score, std::int32_t id, const std::string& other) {
    return !score.empty() || (id >= 1 && other == withdrawn);
  };
  const bool isDecided =
      counts(match.score1, match.csUserId1, match.score2) && counts(match.score2, match.csUserId2, match.score1);
  return isDecided ? match.winnerCsUserId : 0;
}

// ---- Seats
// Stroke play scores are shown unchanged; challenge scores are in hundredths.
std::string Bracket::ShownScore(const std::string& score) const {
  const auto number = FromText<double>(score);
  // Texts such as "WD" stay as they are, which `LookOf` relies on when it compares the shown
  // score.
  if (!number) return score;
  if (!tournament || tournament->type == TournamentType::StrokePlay) {
    return StringHelper::GetAbbreviatedNumber(float(*number), 4, 0);
  }
  constexpr std::size_t longest = 5;
  std::string text;
  // Drops decimals until the text fits: 1234 gives "12.34", while 12346 gives "123.46", which is
  // too long, and then "123.5". Without decimals the text is used at any length.
  for (int decimals = 2; decimals >= 0; --decimals) {
    text = ToText(*number / 100, "F" + ToText(decimals));
    if (text.size() <= longest) break;
  }
  return text;
}

BracketSeat::Look Bracket::LookOf(const BracketSeat& seat, std::int32_t winner, const DateTime& now) const {
  using Look = BracketSeat::Look;
  // The order of the checks matters. The champion also won single matches, and is shown with
  // `Victory` in every round because only the id is compared.
  const std::int32_t champion = Champion();
  if (champion >= 1 && seat.userId == champion) return Look::Victory;
  if (winner >= 1 && seat.userId == winner) return Look::Winner;
  // The winner has already returned above, so a known winner here is somebody else.
  const bool hasLostToSomebody = seat.userId >= 1 && winner >= 1;
  // A withdrawn player has lost even while no winner is known.
  if (hasLostToSomebody || (seat.score == withdrawn && seat.userId != nobody && seat.userId != winner)) {
    return Look::Loser;
  }
  const bool isActive = seat.round == ActiveRound();
  const bool isFull = IsRoundFull(seat.round), isComplete = IsRoundComplete(seat.round, now);
  if (isFull && !isComplete && isActive) return Look::FilledActive;
  const bool isOfAnotherRound = !isActive && ActiveRound() >= 1 && ActiveRound() <= rounds;
  // `FilledInactive` remains for a first round that still lacks players, if it is the active one
  // or the active round lies outside the bracket.
  return isFull || isComplete || isOfAnotherRound ? Look::Loser : Look::FilledInactive;
}

std::vector<BracketSeat> Bracket::Seats(const DateTime& now) const {
  std::vector<BracketSeat> seats;
  int unnamed = 0;  // players without a name are told apart by a number
  for (int round = 1; round <= rounds; ++round) {
    const auto matches = MatchesOf(round);
    // Runs over the expected matches, not the received ones, so the bracket has all its seats
    // before the players are known.
    for (int i = 0; i < MatchesIn(round); ++i) {
      const Match* match = std::size_t(i) < matches.size() ? &matches[std::size_t(i)] : nullptr;
      // At least 1, because the index below is taken modulo `half`.
      const int half = std::max(MatchesIn(round) / 2, 1);
      for (const int side : {0, 1}) {
        BracketSeat& seat = seats.emplace_back();
        seat.round = round;
        // In the final the two players face each other from both sides; in other rounds a whole
        // match is on one side. Of 8 matches, the one with `i` 5 is on the right, and its second
        // seat has index 2 * (5 % 4) + 1 = 3.
        seat.isLeft = round == rounds ? side == 0 : i < half;
        seat.index = 2 * (i % half) + side;
        if (!match) continue;
        seat.userId = side ? match->csUserId2 : match->csUserId1;
        seat.name = side ? match->username2 : match->username1;
        const std::string &own = side ? match->score2 : match->score1, &other = side ? match->score1 : match->score2;
        const bool isAnonymous = seat.name == "-1";
        // An empty score alone doesn't make a seat vacant if the opponent has withdrawn, since no
        // score may follow then.
        seat.isVacant = isAnonymous || seat.userId == 0 || (own.empty() && other != withdrawn);
        // Tested before the name is replaced below. It can't apply together with `isAnonymous`,
        // which makes the seat vacant, so a seat takes at most one number.
        const bool isInvalid = !seat.isVacant && seat.name.empty() && own == withdrawn;
        if (isAnonymous) seat.name = Format(ZuzuStrings::AnonymousBracketPlayerName(), {++unnamed});
        if (isInvalid) seat.name = Format(ZuzuStrings::InvalidBracketPlayerName(), {++unnamed});
        // Set before `LookOf` is called, which reads the score, the id and the round from the
        // seat.
        seat.score = ShownScore(own);
        const bool isEmpty = seat.userId == 0 || isInvalid;
        seat.look = isEmpty ? BracketSeat::Look::Empty : LookOf(seat, match->winnerCsUserId, now);
      }
    }
  }
  return seats;
}
