/*
 * Builds the event's screen on the first update and refreshes it on later ones. UpdatePanel
 * creates the rows from the highest tier down, and Init gives a row its fixed content; ShowState
 * then sets what depends on the player's progress. A tap expands a row, which stays that way
 * across updates.
 */
#include "shop/promotions/spender/TieredSpenderHomePanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "ui/widgets/Scrolling.h"

PANEL(CreateTieredSpenderHomePanel, TieredSpenderHomePanel, "TieredSpender/TieredSpenderHomePanel", BaseWidth)

using SpenderTierState = TieredSpenderModel::Tier::State;

void TieredSpenderTierEntryComponent::Init(const TieredSpenderModel& model, int index) {
  // The index has to be within the model's tiers, as FindTier returns null outside them. Later
  // updates look this copy up by its limit.
  tier = *model.FindTier(index);
  gameObject->name = "T" + std::to_string(index + 1);
  tierNameLabel->SetText(gameObject->name);
  limitLabel->SetText(ToText(tier.limit, "N0"));
  for (const Reward& reward : tier.rewards) Instantiate(prizeEntryPrefab, prizesGrid)->Init(reward);
}

void TieredSpenderTierEntryComponent::ShowState(const TieredSpenderModel& model) {
  constexpr int reachedTweenGroup = 2, targetTweenGroup = 3;
  const SpenderTierState state = model.GetTierState(tier);
  // Stays empty for a redeemable tier, which shows its button instead.
  std::string description;
  if (state == SpenderTierState::Redeemed) description = StringTable::GetString("TieredSpender.Redeemed");
  if (state == SpenderTierState::Target || state == SpenderTierState::Future) {
    description = StringTable::GetExpandedString(
        "TieredSpender.CreditToTier",
        {{"Credit", ToText(model.CreditsToTier(tier), "N0")}, {"TierName", tierNameLabel->Text()}});
  }
  descriptionLabel->SetText(description);
  redeemButton->gameObject->SetActive(state == SpenderTierState::Redeemable);

  if (state == SpenderTierState::Target) PlayTweenHelper::PlayTweenGroup(tweenParent, targetTweenGroup, false);
  if (state == SpenderTierState::Redeemed || state == SpenderTierState::Redeemable) {
    PlayTweenHelper::PlayTweenGroup(tweenParent, reachedTweenGroup, false);
  }
}

void TieredSpenderTierEntryComponent::Expand() {
  // Clears the list before either change, so that reopening it doesn't show the prizes twice.
  RemoveChildren(*expandedPrizes);
  expandedPrizes->SetActive(!expandedPrizes->IsActive());
  if (!expandedPrizes->IsActive()) return;
  int prizeNumber = 0;
  for (const Reward& reward : tier.rewards) {
    Instantiate(expandedPrizeEntry, expandedPrizes)->Init(reward, tierNameLabel->Text(), ++prizeNumber);
  }
}

void TieredSpenderHomePanel::UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) {
  Ref<GameObject> targetRow;
  if (rows.empty()) {
    for (int index = model.TierCount() - 1; index >= 0; --index) {
      rows.push_back(Instantiate(rowPrefab, table));
      rows.back()->Init(model, index);
      // With five tiers and redeemableTier 2, the rows run from T5 to T1, and T3 is the target. If
      // all tiers are reached, no index matches.
      if (index == model.progression->redeemableTier) targetRow = Ref<GameObject>(rows.back()->gameObject);
    }
    titleLabel->SetText(model.definition->name);
    timerLabel->InitAndStartTimer(model.definition->endDate);
  }
  for (const auto& row : rows) row->ShowState(model);
  nestedProgressBar->Init(visitor, model);
  // On later updates targetRow is null, so that they don't pull the player away from the row being
  // read.
  StartRoutine(ScrollTo(targetRow));
}

Routine TieredSpenderHomePanel::ScrollTo(Ref<GameObject> targetRow) {
  // Gives the layout time to size and place the new rows before the height is read.
  co_await EndOfFrame();
  if (!targetRow) {
    scrollView->RestrictWithinBounds(false);
    co_return;
  }
  const auto rowHeight = float(targetRow->Find<Widget>()->Height());
  // The position counts from 1: the third of five rows is passed as 3 and 5.
  PartOf<CenterOnScrollableGridChild>(scrollView->gameObject)
      ->Focus(targetRow, rowHeight, targetRow->SiblingIndex() + 1, int(rows.size()));
}
