/*
 * Builds a card and a tab for each section of the active shootout and shows the card of the
 * selected tab. Init fills in what stays fixed; UpdateComponents follows whenever the phase is
 * shown anew, restarting the timers and swapping the join button for a countdown. Tabs and cards
 * are tied together only by the section title, so titles have to be distinct. Missing data is
 * reported to the visitor, and building stops at the first failure.
 */
#include "events/shootouts/levels/ShootoutsLevelsPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/StringHelper.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "events/shootouts/model/ShootoutsNavSession.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "play/world/CourseDifficulties.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/tweens/PlayTweenHelper.h"

using FailId = ShootoutsComponentVisitor::FailId;
using StringTable::GetExpandedString, StringTable::GetString;

PANEL(CreateShootoutsLevelsPanel, ShootoutsLevelsPanel, "Shootouts/Levels/ShootoutsLevelsPanel", BaseWidth)

// ---- Level card
void ShootoutsLevelCard::Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model,
                              const ShootoutData::Section& section) {
  const auto fail = [&](const std::string& breadcrumb) { visitor.Fail(FailId::InvalidShootoutData, breadcrumb); };
  // The lookups come before any widget is filled, so a missing pool, phase or round leaves the
  // card's texts untouched.
  const RiskPool* room = model.FindRiskPool(section);
  if (!room) return fail("Can't find risk pool " + section.riskPool);
  const auto holeCount = room->HoleCount();
  if (!holeCount) return fail("Invalid hole count for risk pool " + room->name);
  const auto phase = model.GetActivePhase();
  if (!phase) return fail("No activate phase.");
  const auto* round = section.FindRound(phase->roundNumber);
  if (!round) return fail("Can't find round for round " + ToText(phase->roundNumber));

  shootoutsPrizeLines->Init(visitor, model, section);
  sectionId = section.id;
  title = section.title;
  tierMin = section.tierMin;
  titleLabel->SetText(title);
  badge->Init({.ribbon = title});
  InitEntryFee(section);
  InitRoom(*room);
  // The hole count here is that of the risk pool, while InitRound shows the count of the round
  // itself. With 3 rounds and a pool of 1 hole, the SingleHole text gets 3 and 1.
  tournamentRules->SetText(
      GetExpandedString(*holeCount > 1 ? "Shootouts.ShootoutsLevelPanel.TournamentRulesDetail.MultiHole"
                                       : "Shootouts.ShootoutsLevelPanel.TournamentRulesDetail.SingleHole",
                        {{"NumberOfRounds", ToText(section.rounds.size())}, {"NumberOfHoles", ToText(*holeCount)}}));
  InitRound(*round);
}
void ShootoutsLevelCard::InitEntryFee(const ShootoutData::Section& section) {
  // Any other type, even an unknown one, is shown as coins.
  const bool isCredits = section.entryFeeType == "Credits";
  feeParent->SetActive(section.entryFee > 0);
  creditsIcon->SetActive(isCredits);
  coinsIcon->SetActive(!isCredits);
  enterAmount->SetText(ToText(section.entryFee, "N0"));
}
// Tees are named by their difficulty, or by their code if they aren't ranked.
static std::string NameOfTees(const std::string& code) {
  const auto easierTees = CourseDifficulties::Instance().CountEasierTees(code);
  // With no easier tees the key is Tee_1, with two it is Tee_3. The cap keeps it at Tee_4 from
  // three upwards.
  return ZuzuStrings::GetRiskPoolTeeName(easierTees ? "Tee_" + ToText(std::min(*easierTees, 3) + 1) : code);
}
void ShootoutsLevelCard::InitRoom(const RiskPool& room) {
  const std::string coins = " " + GetString("Generic.Coins");
  tournamentRoom->SetText(MobileConfigRepository::Vars().softCurrency.PrettyNameOf(room.name));
  entryFeePerGame->SetText(StringHelper::GetCommaDelimitedNumber(room.entryFee) + coins);
  prizePerGame->SetText(StringHelper::GetCommaDelimitedNumber(room.winnings) + coins);
  tees->SetText(NameOfTees(room.teeCode));
}
void ShootoutsLevelCard::InitRound(const ShootoutData::Round& round) {
  const auto tier = PlayerLogic::TierNameToTierEnum(tierMin);
  // An unknown tier is shown by its raw name.
  minTier->SetText(tier ? PlayerLogic::TierOrHallOfFame(*tier, false) : tierMin);
  // The name of round 2 comes from the key Shootouts.RoundName2, so each round number needs a
  // string of its own.
  roundName->SetText(GetExpandedString(round.holeCount > 1 ? "Shootouts.ShootoutsLevelPanel.CurrentRound.MultiHole"
                                                           : "Shootouts.ShootoutsLevelPanel.CurrentRound.SingleHole",
                                       {{"RoundName", GetString("Shootouts.RoundName" + ToText(round.number))},
                                        {"NumberOfHoles", ToText(round.holeCount)}}));
  // Added here because Init runs once for a card; in UpdateComponents the handler would be added
  // again at every update.
  roundTimer->onTimerComplete.Add(this, &ShootoutsLevelCard::OnTimerEnded);
}
void ShootoutsLevelCard::OnTimerEnded() { roundTimerLabel->SetText(GetString("Generic.Ended")); }

void ShootoutsLevelCard::UpdateComponents(bool isWaiting, const DateTime& phaseEnd) {
  // Removes the "ended" text that the previous phase may have left.
  roundTimerLabel->SetText("");
  roundTimer->InitAndStartTimer(phaseEnd);
  // Covers a phase that is already over when the card is updated, without counting on the timer to
  // report it.
  if (roundTimer->HasTimerExpired()) OnTimerEnded();
  joinButton->gameObject->SetActive(!isWaiting);
  joinInParent->SetActive(isWaiting);
  // The end of the counting phase is also when joining can open, so one time feeds both timers.
  // The hidden button's enabled state is left alone until the next update without waiting.
  if (isWaiting) return joinIn->InitAndStartTimer(phaseEnd);
  const auto least = PlayerLogic::TierNameToTierEnum(tierMin);  // null for an unknown tier: nobody can join
  // A player exactly at the minimum tier may join.
  joinButton->SetEnabled(least && PlayerLogic::CurrentPlayer()->tier >= *least);
}

// ---- Panel
void ShootoutsLevelsPanel::Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) {
  const auto& sections = session->model->activeShootoutData->shootout.sections;
  if (sections.empty()) return visitor.Fail(FailId::InvalidShootoutData, "No sections.");
  for (const ShootoutData::Section& section : sections) {
    // The card is stored before AddTab runs, which relies on levels.size() to recognise the first
    // one.
    const auto card = levels.emplace_back(Instantiate(levelCardTemplate, levelCardParent));
    card->Init(visitor, *session->model, section);
    if (visitor.failed) return;
    AddTab(section);
  }
  // Matches the tab that AddTab has switched on for the first section.
  selectedTitle = sections.front().title;
  ShowSelected();
  // Decided once: reading the rules while the panel is open doesn't hide the button.
  const bool areRulesDue = !FTELogic::ExcludeReturningPlayer() && !FTELogic::IsDone(FTELogic::Module::ShootoutRules);
  rulesButton->gameObject->SetActive(areRulesDue);
}
// Players of the lowest tier can only choose the "Rookie" level.
void ShootoutsLevelsPanel::AddTab(const ShootoutData::Section& section) {
  const auto tab = Instantiate(tabTemplate, tabs);
  // This text is also the key by which SelectTab finds the card, so it must equal the card's title
  // exactly.
  tab->gameObject->FindInChildren<Label>(GameObject::Search::All)->SetText(section.title);
  PartOf<ShootoutsButton>(tab->gameObject);
  // The size is 1 only for the first section, so just that tab starts switched on.
  tab->Set(levels.size() == 1, Toggle::Notify::No);
  // Compares the title as the data spells it. If no section had this exact title, every tab would
  // be disabled for the lowest tier.
  if (PlayerLogic::CurrentPlayer()->tier != Tier::Hack || section.title == "Rookie") return;
  tab->SetEnabled(false);
  tab->gameObject->Find<Widget>()->SetAlpha(0.5F);
}

Ref<ClickListener> ShootoutsLevelsPanel::CurrentClicks() {
  ShootoutsButton::ListenTo(gameObject, *clicks);
  return clicks;
}
void ShootoutsLevelsPanel::UpdateComponents(bool isWaiting, const DateTime& phaseEnd) {
  // Hidden cards are updated too, so their timers and buttons are right as soon as their tab is
  // chosen.
  for (const auto& card : levels) card->UpdateComponents(isWaiting, phaseEnd);
}
void ShootoutsLevelsPanel::UpdateHighlightedCell(const ShootoutsPrizeCell* highlightedCell) {
  for (const auto& card : levels) card->UpdateHighlightedCell(highlightedCell);
}

void ShootoutsLevelsPanel::SelectTab(const GameObject* tab) {
  // The routine is started but not awaited, so the caller can go on handling clicks during the
  // tween.
  StartRoutine(SetLevel(tab->FindInChildren<Label>(GameObject::Search::All)->Text()));
}
Routine ShootoutsLevelsPanel::SetLevel(std::string title) {
  // Stores the new title and compares the old one with it: choosing the level already selected
  // does nothing, and any other choice goes on to the tween.
  if (std::exchange(selectedTitle, title) == title) co_return;
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, showTweenGroup, PlayTweenHelper::Direction::Reverse);
  ShowSelected();  // The player may have chosen another level during the tween.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, showTweenGroup);
}
void ShootoutsLevelsPanel::ShowSelected() {
  for (const auto& card : levels) card->gameObject->SetActive(card->title == selectedTitle);
}
