/*
 * Fills and animates the award screen on one panel that is reused from phase to phase.
 * ShowInitial, AnimatePrizes and UpdateFinal start with Cleanup and then switch on the parts that
 * they need, so that leftovers of the phase before don't show. PlayInitial plays the announcement
 * that ShowInitial has filled in, and Close plays the exit. The routines end when their tweens do,
 * so a caller has to await one before it starts the next.
 */
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"
#include "ui/sound/SoundLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateTieredSpenderAwardPanel, TieredSpenderAwardPanel, "TieredSpender/TieredSpenderAwardPanel", BaseWidth)

static constexpr int inPanelTweenGroup = 15, outPanelTweenGroup = -15;
// These numbers have to match the groups set on the tweens of the panel and of the prize
// animation.
static constexpr int outLabelTweenGroup = -25, inPanelTierTweenGroup = 25;
static constexpr int createTweenGroup = 50, destinationTweenGroup = 51;
static constexpr double initialPhaseTime = 2;

static Routine PlayAwardGroup(Ref<PlayTween> tween, int group) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(tween, group, PlayTween::Direction::Forward, true);
}

Ref<ClickListener> TieredSpenderAwardPanel::CreateClickListener() const { return ListenTo(skip, redeemButton); }

void TieredSpenderAwardPanel::Cleanup() {
  skip->gameObject->SetActive(false);
  redeemButton->gameObject->SetActive(false);
  labels->SetActive(false);
  RemoveChildren(*prizeAnimation->gameObject);
  RemoveChildren(*prizeTable);
  RemoveChildren(*manyPrizesTable);
}

void TieredSpenderAwardPanel::ShowInitial(TieredSpenderVisitor& visitor, const TieredSpenderModel& model,
                                          std::int64_t from, const TieredSpenderModel::Tier& displayTier,
                                          bool isNewTier) {
  using StringTable::GetExpandedString;
  Cleanup();
  labels->SetActive(true);
  skip->gameObject->SetActive(true);
  nestedProgressBar->Init(visitor, model, from);
  for (const auto& object : newRedeemableTierObjects) object->SetActive(isNewTier);
  // Tiers count from 0 in the model and from 1 on the screen, so index 2 reads as tier 3.
  const std::string tierNumber = std::to_string(model.GetTierIndex(displayTier) + 1);
  tierLabel->SetText(GetExpandedString("TieredSpender.TierName", {{"TierNumber", tierNumber}}));

  if (isNewTier) {
    headlineLabel->SetText(GetExpandedString("Generic.Congratulations"));
    actionLabel->SetText(GetExpandedString("TieredSpender.Award.Surpassed"));
    receivedPrizeLabel->SetText(ZuzuStrings::TapOrClick(GetExpandedString("TieredSpender.AwardedPrizes")));
  } else {
    const StringTable::Context missing{{"Credit", ToText(model.CreditsToTier(displayTier), "N0")}};
    nestedProgressBar->HighlightTargetTier();
    headlineLabel->SetText(GetExpandedString("TieredSpender.Award.Almost"));
    actionLabel->SetText(GetExpandedString("TieredSpender.Award.CreditToTier", missing));
    receivedPrizeLabel->SetText(GetExpandedString("TieredSpender.Award.CreditToNextTier", missing));
  }
}

Routine TieredSpenderAwardPanel::PlayInitial() {
  co_await PlayAwardGroup(panelTween, inPanelTweenGroup);
  co_await Seconds(initialPhaseTime);
  co_await PlayAwardGroup(panelTween, outLabelTweenGroup);
}

// Returns the widgets in the order of the rewards, so that AnimatePrizes can pair places[i] with
// rewards[i].
std::vector<Ref<Widget>> TieredSpenderAwardPanel::PopulatePrizeTable(const std::vector<Reward>& rewards) {
  constexpr std::size_t fitInARow = 8;
  // Eight rewards still get large entries; a ninth moves them all to the small ones in the other
  // table.
  const bool areMany = rewards.size() > fitInARow;
  std::vector<Ref<Widget>> entries;
  for (const Reward& reward : rewards) {
    const auto entry =
        areMany ? Instantiate(smallPrizeEntryPrefab, manyPrizesTable) : Instantiate(prizeEntryPrefab, prizeTable);
    entry->gameObject->name = Format("prize_{0:D3}", {int(entries.size())});
    entry->Init(reward);
    entries.emplace_back(entry->gameObject->Find<Widget>());
  }
  return entries;
}

// The prize flies from the middle of the table to `place`.
void TieredSpenderAwardPanel::AimFlightAt(const GameObject& place) {
  for (TweenPosition* flight : prizeAnimation->gameObject->FindAllInChildren<TweenPosition>()) {
    if (flight->group != destinationTweenGroup) continue;
    flight->to = place.transform.LocalPosition();
    // Puts the flight back at its start; otherwise the next prize would appear where the last one
    // landed.
    flight->Sample(0, false);
  }
}

// Takes the rewards by value, as the routine still reads them after its pauses, when the caller's
// list may be gone.
Routine TieredSpenderAwardPanel::AnimatePrizes(std::vector<Reward> rewards) {
  Cleanup();
  skip->gameObject->SetActive(true);
  const std::vector<Ref<Widget>> places = PopulatePrizeTable(rewards);
  for (const auto& place : places) place->SetAlpha(0);  // keeps the prize's space in the layout
  // The layout needs a frame to place the new entries, and AimFlightAt reads their positions.
  co_await NextFrame();
  for (std::size_t i = 0; i < rewards.size(); ++i) {
    Instantiate(prizeEntryPrefab, prizeAnimation->gameObject)->Init(rewards[i]);
    AimFlightAt(*places[i]->gameObject);
    SoundLogic::PlayGUIAudioEvent("prizeHighlight");
    co_await PlayAwardGroup(prizeAnimation, createTweenGroup);
    co_await PlayAwardGroup(prizeAnimation, destinationTweenGroup);
    // The entry in the table appears just as the flying copy is removed, so the prize seems to
    // have landed.
    places[i]->SetAlpha(1);
    RemoveChildren(*prizeAnimation->gameObject);
  }
}

Routine TieredSpenderAwardPanel::UpdateFinal(bool canRedeem, std::vector<Reward> rewards) {
  Cleanup();
  // Cleanup has removed the entries of the animation, so the table is filled again, now visible at
  // once.
  PopulatePrizeTable(rewards);
  redeemButton->gameObject->SetActive(canRedeem);
  skip->gameObject->SetActive(!canRedeem);
  skipLabel->SetText(StringTable::GetString("button.close"));
  co_await PlayAwardGroup(panelTween, inPanelTierTweenGroup);
}

Routine TieredSpenderAwardPanel::Close() { return PlayAwardGroup(panelTween, outPanelTweenGroup); }
