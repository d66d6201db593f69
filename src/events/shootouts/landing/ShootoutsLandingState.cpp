/*
 * Implements the landing screen's state as a value: a change copies it, raises the id and sets one
 * field, so the old state stays as it was. Questions about the selected round go through the nav
 * session to its model. The copies refer to the same session, so a change in the model shows
 * through older states too.
 */
#include "events/shootouts/landing/ShootoutsLandingState.h"

#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsLogic.h"
#include "events/shootouts/prizes/ShootoutsPrizeCell.h"

using FailId = ShootoutsComponentVisitor::FailId;
using RoundState = ShootoutData::Round::RoundState;
using State = ShootoutsLandingState;

// ---- Changes
State State::Next() const {
  State next = *this;
  ++next.id;
  // Any change closes the open popup. ChangeHighlightedCell sets its cell only after this reset.
  next.highlightedCell = nullptr;
  return next;
}
State State::ChangeRoundNumber(std::int32_t number) const {
  State next = Next();
  next.roundNumber = number;
  return next;
}
State State::ChangeMode(ModeType to) const {
  State next = Next();
  next.mode = to;
  return next;
}
State State::ChangeRule(Rules to) const {
  State next = Next();
  next.rule = to;
  return next;
}
State State::UpdateRankMovement(const RankMovement& movement) const {
  State next = Next();
  next.rankMovement = movement;
  return next;
}
State State::ChangeHighlightedCell(ShootoutsPrizeCell* cell) const {
  State next = Next();
  next.highlightedCell = cell;
  return next;
}

// ---- The round
RoundState State::GetRoundState(ShootoutsComponentVisitor& visitor) const {
  const auto state = shootoutsNavSession->model->GetRoundState(roundNumber);
  if (!state) visitor.Fail(FailId::InvalidShootoutData, "Can't get round state for round " + ToText(roundNumber));
  // The caller gets Invalid after the failure is reported, so IsPlayingOrPlayedRound then answers
  // false.
  return state.value_or(RoundState::Invalid);
}
const ShootoutData::Round* State::GetRound(ShootoutsComponentVisitor& visitor) const {
  const auto* round = shootoutsNavSession->model->FindRound(roundNumber);
  if (!round) visitor.Fail(FailId::InvalidShootoutData, "Can't find round " + ToText(roundNumber));
  return round;
}
TimeSpan State::GetRoundTimeToStart(ShootoutsComponentVisitor& visitor) const {
  const auto time = shootoutsNavSession->GetTimeToStart(roundNumber);
  if (!time) visitor.Fail(FailId::InvalidShootoutData, "Can't get time to start for round " + ToText(roundNumber));
  // The fallback can't be told from a real time by its value; only the visitor shows that the data
  // was missing.
  return time.value_or(TimeSpan());
}
bool State::IsPlayingOrPlayedRound(ShootoutsComponentVisitor& visitor) const {
  const RoundState state = GetRoundState(visitor);
  if (state != RoundState::Started && state != RoundState::Ended) return false;
  // For a player in round 2, rounds 1 and 2 pass but a started round 3 does not.
  return shootoutsNavSession->model->activeShootoutData->shootoutPlayerResults.playerState.roundNumber >= roundNumber;
}
bool State::IsLastRound() const {
  const auto* section = shootoutsNavSession->model->ActiveShootoutSectionData();
  // Without an active section the answer is false and nothing is reported.
  return section && roundNumber == ShootoutsLogic::GetLastRoundNumber(*section);
}
