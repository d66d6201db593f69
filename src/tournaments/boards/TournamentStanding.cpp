/*
 * Turns the server's leaderboard rows and cut rules into the texts that the boards show. `Of`
 * builds a row from the other functions: the total goes through `FinalScore`, each round through
 * `Score`, and `RoundColumns` sets how many rounds are listed. Nothing is stored between calls, so
 * the functions can be used on their own and in any order.
 */
#include "tournaments/boards/TournamentStanding.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/ITournamentLeaderboardData.h"
#include "tournaments/TournamentData.h"

using StringTable::GetExpandedString;

namespace TournamentStanding {
std::string Score(const std::string& score, TournamentType type) {
  // Only skill challenge scores are parsed. Text that isn't a number gives no value here and is
  // returned unchanged below.
  const auto hundredths = type == TournamentType::SkillChallenge ? FromText<std::int32_t>(score) : std::nullopt;
  return hundredths ? PanelLogic::GetSkillChallengeScoreString(*hundredths) : score;
}

std::string FinalScore(const std::string& score, TournamentType type) {
  // Zero, a negative number and unreadable text all count as no score: "0" and "" both give "WD",
  // while "71" in stroke play stays "71".
  return FromText<std::int32_t>(score).value_or(0) > 0 ? Score(score, type) : GetExpandedString("WD");
}

std::string CutText(const Cutline& cut) {
  const auto text = [&](const char* key, const char* unit = "") {
    return Format(GetExpandedString(key), {ToText(cut.val) + unit});
  };
  switch (cut.type) {
    case CutlineType::TopPlayers: return text("cutlineTypeTop");
    case CutlineType::TopPercent: return text("cutlineTypeTop", "%");
    case CutlineType::TopPlayersAndTies: return text("cutlineTypeTopAndTies");
    case CutlineType::TopPercentAndTies: return text("cutlineTypeTopAndTies", "%");
    case CutlineType::WithinShotsOfLeader: return text("cutlineTypeWithinShotsOfLeader");
    case CutlineType::None: break;
  }
  return "-";
}

int RoundColumns(const TournamentData* details) {
  // The board has room for at most 4 rounds: 1 round gives 0 columns, 3 rounds give 3 and 6 give
  // 4. Missing details count as 0 rounds.
  constexpr int most = 4;
  const int rounds = details ? details->numberOfRounds : 0;
  return rounds > 1 ? std::min(rounds, most) : 0;
}

Standing Of(const ITournamentLeaderboardData& row, TournamentType type, const TournamentData* details) {
  constexpr std::size_t credits = 0, goods = 1;
  const bool paysCredits = !details || details->isCreditPrize;
  const Decimal prize = paysCredits ? row.PayoutPurse() : row.PrizeDollarValue();
  // A level below 1 and a prize that isn't positive become empty texts instead of a "0".
  Standing standing{.place = ToText(row.Position()),
                    .name = row.Username(),
                    .country = row.Country(),
                    .level = row.Level() >= 1 ? ToText(row.Level()) : "",
                    .score = FinalScore(row.FinalScore(), type),
                    .prize = prize > Decimal() ? ToText(prize, "N0") : ""};
  standing.mark = paysCredits ? credits : goods;
  standing.isOwn = row.UserId() == PlayerLogic::CurrentPlayer()->userId;
  if (!standing.isOwn) standing.id = row.UserId();  // the player's own row opens no profile

  const bool isOn = details && (!details->endDate || *details->endDate > DateTime::UtcNow());
  // Zero-based index of the round in progress. In round 2 of 4 it is 1; once the tournament has
  // ended it is 4, past the last index, so that no round counts as current.
  const int current = isOn ? details->currentRound - 1 : details ? details->numberOfRounds : 0;
  for (int round = 0; round < RoundColumns(details); ++round) {
    const std::string score = row.GetRoundScore(round, current);
    standing.columns.push_back(score.empty() ? "-" : Score(score, type));
  }
  return standing;
}
}  // namespace TournamentStanding
