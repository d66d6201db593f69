/*
 * Switches a tournament's icons on or off from its rounds and rules.
 */
#include "tournaments/lists/TournamentIcons.h"

#include "tournaments/lists/TournamentFacts.h"

void TournamentIcons::Init(const BaseTournamentData& tournament) {
  const auto& rounds = TournamentFacts::Rounds(tournament);
  const Round* round = TournamentFacts::CurrentRound(tournament);
  const bool hasOneTry = round && round->playType == TournamentRoundType::Single;
  // Exactly one of the three round icons is shown. A tournament without rounds has no current
  // round and gets unlimitedRound.
  singleRound->SetActive(rounds.size() < 2 && hasOneTry);
  unlimitedRound->SetActive(rounds.size() < 2 && !hasOneTry);
  multiRound->SetActive(rounds.size() > 1);
  // A missing time and a time of 0 both mean no timer.
  shotTimer->SetActive(round && round->shotClockSeconds.value_or(0) > 0);
  setOfTheWeek->SetActive(!GetSetOfTheWeekId(rounds).empty());
  gearEnabled->SetActive(TournamentFacts::AllowsWearables(tournament));
  gearDisabled->SetActive(!TournamentFacts::AllowsWearables(tournament));
}
