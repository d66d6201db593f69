/*
 * Decides from the player's status what a tournament's board says about the round, which time it
 * counts down to and whether its button is shown. `Of` handles sign-up and the remaining statuses
 * itself and leaves entered tournaments to `OfEntered`. The corrections at its end then apply to
 * the result of either way.
 */
#include "tournaments/boards/paged/RoundCall.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "tournaments/TournamentData.h"

using StringTable::GetExpandedString;
using StringTable::GetFormattedString;

static std::string NameOfRound(int number) { return GetFormattedString("Tournaments.Round", ToText(number)); }

// A round that can be played only once starts from the tournament's card.
static RoundCall OfEntered(const TournamentData& tournament) {
  const auto& rounds = tournament.rounds;
  const int current = tournament.currentRound, count = int(rounds.size());
  // Rounds count from 1. A number outside the list gives an empty call and keeps the index below
  // in range.
  if (current < 1 || current > count) return {};
  const Round& round = rounds[std::size_t(current - 1)];
  const std::string play = GetExpandedString("Generic.Play");
  const bool isSingle = round.playType == TournamentRoundType::Single;
  // Checked before the type of play, since no round can be played before the start.
  if (tournament.reason == PlayerTournamentStatusReason::EnteredNotStarted) {
    return {.round = count > 1 ? NameOfRound(current) : "", .until = round.startDate, .isToBegin = true};
  }
  // The only round needs no name. It offers the button just for unlimited play.
  if (count == 1) {
    return {.until = round.endDate, .action = round.playType == TournamentRoundType::Unlimited ? play : ""};
  }
  if (!isSingle) return {.round = NameOfRound(current), .until = round.endDate, .action = play};
  if (tournament.status == PlayerTournamentStatus::NeedsToPlay) {
    return {.round = NameOfRound(current), .until = round.endDate};
  }
  // The last round has been played and nothing follows, so the time left is that of the round
  // itself.
  if (current == count) return {.round = GetExpandedString("greenSpeedTournament"), .until = round.endDate};
  // `current` counts from 1 and is therefore the index of the next round: after round 1 of 3 this
  // names round 2 and reads `rounds[1]`.
  return {.round = NameOfRound(current + 1), .until = rounds[std::size_t(current)].startDate, .isToBegin = true};
}

RoundCall RoundCall::Of(const TournamentData& tournament) {
  using Status = PlayerTournamentStatus;
  RoundCall call;
  switch (tournament.status) {
    case Status::Entered:
    case Status::NeedsToPlay:
    case Status::Played: call = OfEntered(tournament); break;
    case Status::NotEntered:
      call.round = call.action = GetExpandedString("TournamentDetailsPanel.SignUp");
      call.until = tournament.enterCloseDate;
      call.isToEnter = true;
      break;
    default: call.status = ZuzuStrings::GetTournamentStatusMessage(tournament.status); break;
  }
  // Has to come before the next check, which relies on a missing time being empty.
  if (call.until == DateTime()) call.until.reset();            // a default date means no end
  if (call.isToEnter && !call.until) call.round.clear();       // the button has the same text
  if (tournament.tournamentMode == TournamentMode::ReadyGo) {  // ready-go tournaments have no fixed times
    call.until.reset();
    call.round.clear();
  }
  return call;
}
