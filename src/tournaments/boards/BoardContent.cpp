#include "tournaments/boards/BoardContent.h"

#include <algorithm>

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentData.h"
#include "tournaments/boards/TournamentStanding.h"

namespace {
bool IsFirst(const TournamentLeaderboardData& row) {
  return row.position == 1 && !EqualsIgnoringCase(row.finalScore, ZuzuStrings::TournamentStatusMessageNotEntered());
}

bool IsOverFor(PlayerTournamentStatusReason reason) {
  using Reason = PlayerTournamentStatusReason;
  constexpr Reason over[] = {Reason::NotEnteredOver, Reason::EnteredForfeitedTourneyOver,
                             Reason::EnteredDisqualifiedTourneyOver, Reason::EnteredMissedCutTourneyOver,
                             Reason::EnteredCompletedTourneyOver};
  return std::ranges::find(over, reason) != std::end(over);
}

// Returns the cut after the current round. Sequenced tournaments may only know its position.
std::optional<Cutline> CurrentCut(const TournamentData* details) {
  const auto round = std::size_t(details ? std::max(details->currentRound - 1, 0) : 0);
  if (!details || round >= details->rounds.size()) return std::nullopt;
  const std::optional<Cutline>& cut = details->rounds[round].cutline;
  const bool isTold = details->tournamentMode == TournamentMode::Sequenced && !IsOverFor(details->reason) &&
                      details->cutlinePosition != -1;
  if (!cut || cut->val != 0 || !isTold) return cut;
  return Cutline{CutlineType::TopPlayersAndTies, std::int32_t(details->cutlinePosition)};
}

// Returns the last position that makes the cut; 0 or less if unknown.
int PlaceOf(const Cutline& cut, const TournamentData& details) {
  switch (cut.type) {
    case CutlineType::None: return 0;
    case CutlineType::TopPlayers:
    case CutlineType::TopPlayersAndTies: return cut.val;
    default: return cut.val > 0 ? std::int32_t(details.cutlinePosition) : 0;  // a percentage or a number of strokes
  }
}

RankingLine LineOf(const Cutline& cut, int after) {
  return {.after = after, .text = "( " + TournamentStanding::CutText(cut) + " )"};
}

// Returns the player's own standing if `rows` doesn't include it.
std::optional<Standing> FindOwn(const BoardContent::Source& source, Tier tier, const TournamentData* shownDetails) {
  const auto& row = source.details ? source.details->playerPosition : std::nullopt;
  const std::int32_t player = PlayerLogic::CurrentPlayer()->csUserId;
  const bool isListed = std::ranges::count(source.rows, player, &TournamentLeaderboardData::csUserId) > 0;
  const bool isLeader =
      source.details && source.details->tournamentLeader && source.details->tournamentLeader->csUserId == player;
  if (!row || row->position < 1 || isListed || isLeader || (tier != Tier::Default && tier != row->tier))
    return std::nullopt;
  TournamentLeaderboardData own = *row;
  own.userId = PlayerLogic::CurrentPlayer()->userId;
  own.username = PlayerLogic::CurrentPlayer()->username;
  return TournamentStanding::Of(own, source.tournament.type, shownDetails);
}

bool IsInFeet(const BoardContent::Source& source) { return source.tournament.type == TournamentType::SkillChallenge; }
}  // namespace

BoardContent BoardContent::OfCalendar(const Source& source, Tier tier) {
  BoardContent board{.roundColumns = TournamentStanding::RoundColumns(source.details), .isInFeet = IsInFeet(source)};
  for (const TournamentLeaderboardData& row : source.rows) {
    const Standing standing = TournamentStanding::Of(row, source.tournament.type, source.details);
    if (IsFirst(row) && board.leaders.empty()) {
      board.leaders.push_back(standing);
    } else if (tier == Tier::Default || row.tier == tier) {
      board.standings.push_back(standing);
    }
  }
  board.own = FindOwn(source, tier, source.details);
  // The cut is counted in rows of this list. Its line goes to the end if the list is shorter or only the strokes are
  // known, but is left out if the player's own row follows after a gap.
  const auto cut = CurrentCut(source.details);
  const int count = int(board.standings.size());
  int place = cut ? PlaceOf(*cut, *source.details) : 0;
  if (place <= 0 && cut && cut->type == CutlineType::WithinShotsOfLeader) place = count;
  if (place > 0 && (place < count || !board.own)) board.lines.push_back(LineOf(*cut, place));
  return board;
}

BoardContent BoardContent::OfReadyGo(const Source& source) {
  BoardContent board{.isInFeet = IsInFeet(source)};
  const auto standingOf = [&](const TournamentLeaderboardData& row) {
    return TournamentStanding::Of(row, source.tournament.type, nullptr);
  };
  const auto& leader = source.details ? source.details->tournamentLeader : std::nullopt;
  if (leader) board.leaders.push_back(standingOf(*leader));
  for (const TournamentLeaderboardData& row : source.rows) {
    if (!leader || row.csUserId != leader->csUserId) board.standings.push_back(standingOf(row));
  }
  board.own = FindOwn(source, Tier::Default, nullptr);
  // This cut also counts the leader, and isn't drawn below the last row.
  const auto cut = CurrentCut(source.details);
  const int place =
      cut && source.tournament.type == TournamentType::SkillChallenge ? PlaceOf(*cut, *source.details) : 0;
  if (place > 0 && place <= int(board.standings.size())) board.lines.push_back(LineOf(*cut, place - 1));
  return board;
}

BoardContent BoardContent::OfCurrent(const Source& source) {
  constexpr std::size_t mostLeaders = 3;  // more would leave no room for the list, so they are listed there
  BoardContent board{.roundColumns = TournamentStanding::RoundColumns(source.details), .isInFeet = IsInFeet(source)};
  for (const TournamentLeaderboardData& row : source.rows) {
    const bool leads = IsFirst(row) && board.leaders.size() < mostLeaders;
    (leads ? board.leaders : board.standings)
        .push_back(TournamentStanding::Of(row, source.tournament.type, source.details));
  }
  board.own = FindOwn(source, Tier::Default, source.details);
  return board;
}
