/*
 * Decides which page of the shootout's screen is visible and fills it. Init hands session data to
 * the prizes and rules; after that, each UpdateComponent compares the shared state with its own
 * condition and switches its object on or off. The pages don't know each other, so their
 * conditions must stay disjoint where they share the same space.
 */
#include "events/shootouts/landing/ShootoutsLandingPages.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/controls/Toggle.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"

using FailId = ShootoutsComponentVisitor::FailId;
using Mode = ShootoutsLandingState::ModeType;
using RoundState = ShootoutData::Round::RoundState;

// ---- Prizes
void ShootoutsLandingPrizes::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  const auto* section = session->model->ActiveShootoutSectionData();
  // The prize lines stay without data in this case; the caller learns of it through the visitor.
  if (!section) return visitor.Fail(FailId::InvalidShootoutData, "No active section.");
  shootoutsPrizeLines->Init(visitor, *session->model, *section);
}
void ShootoutsLandingPrizes::UpdateComponent(ShootoutsComponentVisitor&, const ShootoutsLandingState& state) {
  gameObject->SetActive(state.mode == Mode::Prizes);
  if (state.mode == Mode::Prizes) shootoutsPrizeLines->UpdateComponent(state.highlightedCell);
}

// ---- Rules
void ShootoutsLandingRules::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  rounds->Init(visitor, session);
  cutLine->Init(visitor, session);
}
void ShootoutsLandingRules::UpdateComponent(ShootoutsComponentVisitor&, const ShootoutsLandingState& state) {
  gameObject->SetActive(state.mode == Mode::Rules);
  // Sections and tabs are matched by the same rule value, so exactly the tabs of the visible
  // chapter are on. An entry whose rule text isn't a known name counts as Rounds and appears with
  // that chapter.
  for (const auto& section : sections) section->gameObject->SetActive(section->GetRule() == state.rule);
  for (const auto& tab : tabs) tab->gameObject->Find<Toggle>()->Set(tab->GetRule() == state.rule, Toggle::Notify::No);
}

// ---- Rounds without results
static bool ShowsResults(const ShootoutsLandingState& state) {
  return state.mode == Mode::Leadeboard || state.mode == Mode::Scorecard;
}
void ShootoutsLandingComingSoon::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                                 const ShootoutsLandingState& state) {
  const TimeSpan time = state.GetRoundTimeToStart(visitor);
  // Only the next round has this page. It can't overlap with ShootoutsLandingDidNotPlay, which
  // needs a round that has started or ended.
  const bool isShown = ShowsResults(state) && state.GetRoundState(visitor) == RoundState::Next;
  gameObject->SetActive(isShown);
  if (!isShown || visitor.failed) return;
  // The text key depends on the round: round 2 uses the key that ends in "TimeRound2", so each
  // round needs its own entry in the string table.
  timerLabel->prependStringFromStringtable =
      "Shootouts.ShootoutsLandingRoundComingSoon.TimeRound" + ToText(state.roundNumber);
  timerLabel->InitAndStartTimer(time);
}
void ShootoutsLandingDidNotPlay::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                                 const ShootoutsLandingState& state) {
  const RoundState round = state.GetRoundState(visitor);
  const bool hasBegun = round == RoundState::Started || round == RoundState::Ended;
  gameObject->SetActive(ShowsResults(state) && hasBegun && !state.IsPlayingOrPlayedRound(visitor));
  // A running round that the player isn't in reads "NotEligible"; one that is over reads
  // "DidNotPlay".
  messageLabel->SetText(
      StringTable::GetString(round == RoundState::Started ? "Shootouts.NotEligible" : "Shootouts.DidNotPlay"));
}

void ShootoutsLandingActive::UpdateComponent(ShootoutsComponentVisitor&, const ShootoutsLandingState& state) {
  // "Leadeboard Scorecard" becomes two names, and the object shows if one of them equals the
  // mode's name. Whole names are compared, so the template has to use the enum's exact spelling.
  const auto shown = Split(*modes, " ");
  gameObject->SetActive(std::ranges::count(shown, NameOf(state.mode)) > 0);
}
