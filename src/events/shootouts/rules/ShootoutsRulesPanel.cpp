/*
 * Fills the slides of the rules panel from the loaded shootout. ShootoutsRulesPanel::Init hands
 * the session to the rounds slides and then to the cut line slides. A rounds slide matches its
 * cards to the shootout's rounds by number, and a card turns its hole count and time span into
 * text. Wrong data is reported to the visitor, which the caller must check before it lets the
 * player use the panel.
 */
#include "events/shootouts/rules/ShootoutsRulesPanel.h"

#include "core/strings/StringTable.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "events/shootouts/model/ShootoutsNavSession.h"

PANEL(CreateShootoutsRulesPanel, ShootoutsRulesPanel, "Shootouts/Rules/ShootoutsRulesPanel", BaseWidth)

using FailId = ShootoutsComponentVisitor::FailId;
using StringTable::GetExpandedString;

// ---- The rounds
void ShootoutsRulesRoundsSlide::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  const ShootoutsModel& model = *session->model;
  // Ends at the first failure, including one that a card reports, so later cards stay unfilled.
  for (std::int32_t number = 1; number <= ShootoutData::Round::TOTAL_ROUNDS && !visitor.failed; ++number) {
    // Cards are found by their number, so their order in the list doesn't matter, but there must
    // be one for each round from 1 to TOTAL_ROUNDS.
    const auto card = std::ranges::find(roundCards, number, [](const auto& one) { return one->GetRoundNumber(); });
    const auto* round = model.activeShootoutData->shootout.FindRoundStaticData(number);
    if (card == roundCards.end() || !round) {
      return visitor.Fail(FailId::InvalidShootoutData, "Can't find round for " + ToText(number));
    }
    // A round without a phase gets an empty span, which SpanString then reports as invalid.
    const auto* phase = model.activeShootoutsTimerPool->FindRoundPhase(number);
    (*card)->Init(visitor, *round, phase ? phase->GetTimeSpan() : TimeSpan());
  }
}
void ShootoutsRulesRoundCard::Init(ShootoutsComponentVisitor& visitor, const ShootoutData::Round& round,
                                   TimeSpan timeSpan) {
  name->SetText(StringTable::GetString("Shootouts.RoundName" + ToText(round.number)));
  holes->SetText(HoleString(visitor, round.holeCount));
  span->SetText(SpanString(visitor, timeSpan));
}
std::string ShootoutsRulesRoundCard::HoleString(ShootoutsComponentVisitor& visitor, std::int32_t holeCount) {
  // A count of 1 takes the singular text and 9 the plural one; 0 or less is reported and gives an
  // empty text.
  if (holeCount > 0) {
    return GetExpandedString(holeCount == 1 ? "Shootouts.SingleHole" : "Shootouts.MultipleHoles",
                             {{"Amount", ToText(holeCount)}});
  }
  visitor.Fail(FailId::InvalidShootoutData, "Invalid hole count " + ToText(holeCount));
  return {};
}
std::string ShootoutsRulesRoundCard::SpanString(ShootoutsComponentVisitor& visitor, TimeSpan timeSpan) const {
  if (timeSpan != TimeSpan()) {
    // Set before ToString so that the text is made with these units; seconds aren't among them.
    timeSpanString->usedUnits = {TimeSpanString::TimeUnit::Days, TimeSpanString::TimeUnit::Hours,
                                 TimeSpanString::TimeUnit::Minutes};
    return timeSpanString->ToString(timeSpan);
  }
  visitor.Fail(FailId::InvalidShootoutData, "Invalid span " + ToText(timeSpan));
  return {};
}

// ---- The cut
void ShootoutsRulesCutLineSlide::Init(ShootoutsComponentVisitor&, const Ref<ShootoutsNavSession>& session) {
  cutLineLabel->SetText(
      StringTable::GetFormattedString("Shootouts.Rules.CutLine.Dynamic", ToText(GetRoundPercentage(*session->model))));
}
// The final has no cut, so the first round's percentage is shown.
float ShootoutsRulesCutLineSlide::GetRoundPercentage(const ShootoutsModel& model) {
  constexpr float kUsual = 50;
  const auto* round = model.FindPlayerRound();
  // In the final, a first round with a cutoff of 40 gives 40. Without a player round, or without a
  // first round to fall back on, the result is 50.
  if (round && round->IsFinalRound()) round = model.FindRound(1);
  return round ? round->cutoffPercentage : kUsual;
}

// ---- The slides
void ShootoutsRulesPanel::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  for (auto* slide : slideShow->FindOnSlides<ShootoutsRulesRoundsSlide>("roundsSlide")) slide->Init(visitor, session);
  for (auto* slide : slideShow->FindOnSlides<ShootoutsRulesCutLineSlide>("cutLineSlide")) slide->Init(visitor, session);
}
Ref<ClickListener> ShootoutsRulesPanel::CreateClickListener() const {
  // Each call makes a new listener for the buttons under this panel, so call it once and use the
  // same one for every wait.
  const auto clicks = New<ClickListener>();
  ShootoutsButton::ListenTo(gameObject, *clicks);
  return clicks;
}
