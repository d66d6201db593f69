/*
 * Updates the frame around a round's results: the round tabs on top and, at the bottom, the action
 * button, the timer and the rank needed to advance. UpdateComponent refreshes the round buttons
 * first, then uses the active phase to decide whether the bottom section applies to the selected
 * round. The player's status picks the button and the kind of countdown. Missing data is reported
 * to the visitor and ends the step that needed it.
 */
#include "events/shootouts/landing/ShootoutsLandingRoundsShell.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/ui/Label.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsLogic.h"

using FailId = ShootoutsComponentVisitor::FailId;
using OwnStatus = ShootoutsModel::ShootoutPlayerStatus;
using StringTable::GetString;

// ---- Round buttons
void ShootoutsLandingRoundButton::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                                  const ShootoutsLandingState& state) {
  using RoundState = ShootoutData::Round::RoundState;
  // Asks for the state of this button's own round, not of the selected one; the shared state is
  // const and stays as it is.
  const RoundState round = state.ChangeRoundNumber(roundNumber).GetRoundState(visitor);
  dynamicLabel->SetText(GetString("Shootouts.ShootoutsLandingPanel.RoundName" + ToText(*roundNumber)));
  comingMark->SetActive(round == RoundState::Next || round == RoundState::Future);
  auto* toggle = gameObject->Find<Toggle>();
  // The next round carries the mark too but can still be opened, which leads to its countdown
  // page. Only rounds further ahead are disabled.
  toggle->SetEnabled(round != RoundState::Future);
  toggle->Set(state.roundNumber == roundNumber, Toggle::Notify::No);
}

// ---- Action button and timer
void ShootoutsLandingPlayNowButton::Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model) {
  const RiskPool* room = model.FindActiveShootoutSectionRiskPool();
  // A missing room also leaves this empty, so the check below covers both cases and `room` can be
  // read at the end.
  const auto holeCount = room ? room->HoleCount() : std::nullopt;
  const auto* round = model.FindPlayerRound();
  if (!holeCount) return visitor.Fail(FailId::InvalidShootoutData, "Invalid risk pool for active section.");
  if (!round) return visitor.Fail(FailId::InvalidShootoutData, "Can't get round for user.");
  const std::int32_t played = model.activeShootoutData->shootoutPlayerResults.playerState.holesPlayedCount;
  // The room's holes follow those already played. With 3 played, a room of 3 holes and a round of
  // 9, the text gets first hole 4, last hole 6 and 9 in all. A room with a single hole uses a text
  // that names only the first.
  const std::string first = ToText(played + 1), last = ToText(played + *holeCount), all = ToText(round->holeCount);
  playNowHoles->SetText(*holeCount == 1 ? StringTable::GetExpandedString("Shootouts.HeadToHead.SingleHole.Unformatted",
                                                                         {{"Hole", first}, {"RoundHoleCount", all}})
                                        : StringTable::GetExpandedString(
                                              "Shootouts.HeadToHead.Holes.Unformatted",
                                              {{"FirstHole", first}, {"LastHole", last}, {"RoundHoleCount", all}}));
  playNowEntryFee->SetText(StringHelper::GetCommaDelimitedNumber(room->entryFee));
}

// Each status appears in at most one list, so no more than one of these objects is visible. A
// status in none of the lists hides them all; a new status therefore has to be added here.
void ShootoutsLandingRoundsShell::ShowActionButton(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model) {
  const OwnStatus status = model.GetShootoutPlayerStatus();
  const auto shows = [&](const Ref<GameObject>& button, std::initializer_list<OwnStatus> to) {
    button->SetActive(std::ranges::count(to, status) > 0);
  };
  shows(notJoined, {OwnStatus::ActiveRoundNotJoined, OwnStatus::CantJoin});
  shows(pendingStart, {OwnStatus::Preview, OwnStatus::ActiveRoundActivePlayerPendingStart});
  shows(playNow, {OwnStatus::ActiveRoundActivePlayer});
  shows(disqualified, {OwnStatus::ActiveRoundDisqualifiedPlayer});
  shows(complete, {OwnStatus::ActiveRoundActivePlayerPendingNextRound, OwnStatus::Completed});
  shows(posted, {OwnStatus::Downtime, OwnStatus::ActiveRoundComplete});
  shows(roundProcessing, {OwnStatus::EndedRoundProcessing});
  // Init fails the visitor if the player has no room or round, so it only runs when its button is
  // visible.
  if (status == OwnStatus::ActiveRoundActivePlayer) playNowTexts->Init(visitor, model);
}

// Counts down to the start of the player's next round if they are waiting for it, and otherwise to
// the end of the phase.
void ShootoutsLandingRoundsShell::ShowRoundTimer(ShootoutsComponentVisitor& visitor, const ShootoutsNavSession& session,
                                                 const ShootoutsModel::Phase& phase) {
  using Type = ShootoutsModel::Phase::Type;
  roundLabel->gameObject->SetActive(phase.ActiveOrProcessing());
  if (session.GetShootoutPlayerStatus() == OwnStatus::ActiveRoundActivePlayerPendingNextRound) {
    // The round comes from the player's own state, not from the phase, which may still belong to
    // the round they have finished.
    const std::int32_t round = session.model->activeShootoutData->shootoutPlayerResults.playerState.roundNumber;
    const auto time = session.GetTimeToStart(round);
    if (!time) {
      // Returns before the timer is touched, as there is no time to count to.
      return visitor.Fail(FailId::InvalidShootoutData, "Failed to get time to start for round: " + ToText(round));
    }
    roundLabel->SetText(GetString("Shootouts.PendingNextRound:"));
    return roundTimer->InitAndStartTimer(*time);
  }
  // While results are being processed, the same countdown runs under a different caption.
  roundLabel->SetText(GetString(phase.type == Type::Processing ? "Shootouts.CalculatingEnds" : "Shootouts.RoundEnds"));
  roundTimer->InitAndStartTimer(phase.end);
}

// Empty in the final, and if the player isn't playing the round.
std::string ShootoutsLandingRoundsShell::ToAdvance(const ShootoutsLandingState& state,
                                                   const ShootoutsModel::Phase& phase) const {
  const ShootoutsNavSession& session = *state.shootoutsNavSession;
  // This is the selected round's leaderboard. UpdateComponent only asks once the selected round is
  // known to be that of the phase, so cutoff and phase belong together.
  const auto* leaderboard = session.FindLeaderboard(state.roundNumber);
  const bool isPlaying = session.GetShootoutPlayerStatus() == OwnStatus::ActiveRoundActivePlayer;
  const bool isCut = leaderboard && leaderboard->cutoffRank > 0;  // 0 until somebody has played
  // Without a current round there is nothing to advance from, whatever the cutoff says.
  if (!isPlaying || !isCut || !ShootoutsLogic::GetCurrentRound(*session.model, phase)) return {};
  return StringTable::GetFormattedString("Shootouts.ShootoutsLandingPanel.ToAdvance", ToText(leaderboard->cutoffRank));
}

void ShootoutsLandingRoundsShell::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                                  const ShootoutsLandingState& state) {
  const ShootoutsNavSession& session = *state.shootoutsNavSession;
  // Pages that are the same for every round need no round tabs.
  topTabs->SetActive(!state.IsRoundInvariant());
  // Comes before the phase is checked, so the tabs are up to date even if the update fails there.
  for (const auto& button : roundButtons) button->UpdateComponent(visitor, state);

  const auto phase = session.model->GetActivePhase();
  if (!phase) return visitor.Fail(FailId::InvalidShootoutData, "No active phase.");
  // The bottom section belongs to the running round only. If the phase is in round 2, selecting
  // round 1 hides it, and so does the rules page or a phase that has ended.
  const bool isInRound = !phase->EndedOrEndedProcessing() && state.roundNumber == phase->roundNumber &&
                         state.mode != ShootoutsLandingState::ModeType::Rules;
  bottomSection->SetActive(isInRound);
  // The steps below would otherwise start timers and report failures for a section that nobody
  // sees.
  if (!isInRound) return;
  ShowActionButton(visitor, *session.model);
  ShowRoundTimer(visitor, session, *phase);
  sponsorStrip->Init(session.GetShootoutPlayerStatus() == OwnStatus::ActiveRoundActivePlayer);
  const std::string toAdvance = ToAdvance(state, *phase);
  toAdvanceLabel->SetText(toAdvance);
  // An empty text hides the whole label object.
  toAdvanceLabel->gameObject->SetActive(!toAdvance.empty());
}
