/*
 * Holds the panels that show the spending event on the home screen and in the store, and the
 * commands that create them. A command's CreatePanel instantiates its template under the anchor,
 * and UpdatePanel then fills it from a model. A panel that can't show the model reports so through
 * the visitor. The commands differ mainly in when they end or stay away: the card ends on a click
 * or with the event, and the item widgets skip items that cost coins.
 */
#include "shop/promotions/spender/TieredSpenderWidgets.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/promotions/spender/TieredSpenderPanel.h"
#include "shop/promotions/spender/TieredSpenderPrizes.h"
#include "shop/promotions/spender/TieredSpenderProgressBarNestedComponent.h"
#include "ui/widgets/TimerLabel.h"

namespace {
// The home screen's card. With a target tier it shows that tier's first prizes and the credits
// still missing; without one it shows the notice that all tiers are reached.
class TieredSpenderBillboardPanel final : public TieredSpenderPanel {
 public:
  void UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) override {
    constexpr std::size_t mostPrizes = 3;
    nestedProgressBar->Init(visitor, model);
    titleLabel->SetText(model.definition->name);
    timerLabel->InitAndStartTimer(model.definition->endDate);
    // Cleared before the early return below, or the prizes of the last target would stay once all
    // tiers are reached.
    RemoveChildren(*prizeGrid);
    // Null once all tiers are reached, as the count of reached tiers is then one past the last
    // index.
    const TieredSpenderModel::Tier* target = model.FindTargetTier();
    nextTierLabel->gameObject->SetActive(target != nullptr);
    allReached->SetActive(target == nullptr);
    if (!target) return;
    // Five rewards show three pictures, two rewards show two.
    for (std::size_t i = 0; i < std::min(target->rewards.size(), mostPrizes); ++i) {
      Instantiate(prizeImagePrefab, prizeGrid)->Init(target->rewards[i]);
    }
    // With a limit of 500 and 320 credits spent, the text gets 180.
    nextTierLabel->SetText(StringTable::GetExpandedString("TieredSpender.Billboard.CreditToTier",
                                                          {{"Credit", ToText(model.CreditsToTier(*target), "N0")}}));
  }

 private:
  Part<TieredSpenderProgressBarNestedComponent> nestedProgressBar{this, "nestedProgressBar"};
  Part<Label> titleLabel{this, "titleLabel"}, nextTierLabel{this, "nextTierLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<GameObject> prizeGrid{this, "prizeGrid"}, allReached{this, "allReached"};
  Part<TieredSpenderTierPrizeImageComponent> prizeImagePrefab{this, "prizeImagePrefab"};
};

// Nothing but the bar, so a failure can come only from the bar's own Init.
class TieredSpenderProgressBarWidget final : public TieredSpenderPanel {
 public:
  void UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) override {
    nestedProgressBar->Init(visitor, model);
  }

 private:
  Part<TieredSpenderProgressBarNestedComponent> nestedProgressBar{this, "nestedProgressBar"};
};

// Advertises only the first reward of the target tier, with the credits missing to reach it.
class TieredSpenderNextRewardWidget final : public TieredSpenderPanel {
 public:
  void UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) override {
    const TieredSpenderModel::Tier* target = model.FindTargetTier();
    // The order matters: front() may only be called once the list is known to have an entry.
    const bool hasReward = target && !target->rewards.empty() && target->rewards.front().type != Reward::Type::Invalid;
    gameObject->SetActive(hasReward);
    // Reports the failure as well as hiding itself, so the caller learns that there is nothing to
    // show.
    if (!hasReward) return visitor.Fail(TieredSpenderVisitor::FailId::InvalidUserData);
    const Reward& reward = target->rewards.front();
    image->Init(reward);
    text->SetText(StringTable::GetExpandedString("TieredSpender.NextReward",
                                                 {{"Credits", ToText(model.CreditsToTier(*target), "N0")},
                                                  {"Quantity", ToText(reward.quantity, "N0")},
                                                  {"PrizeName", reward.GetDisplayName()}}));
  }

 private:
  Part<TieredSpenderTierPrizeImageComponent> image{this, "prizeImage"};
  Part<Label> text{this, "textLabel"};
};

// Needs just the event's name, so it never reports a failure.
class TieredSpenderCongratulationWidget final : public TieredSpenderPanel {
 public:
  void UpdatePanel(TieredSpenderVisitor& /*visitor*/, const TieredSpenderModel& model) override {
    titleLabel->SetText(
        StringTable::GetExpandedString("TieredSpender.Congratulation.Title", {{"EventName", model.definition->name}}));
  }

 private:
  Part<Label> titleLabel{this, "titleLabel"};
};
}  // namespace

// ---- Home screen
Ref<TieredSpenderBillboardCommand> TieredSpenderBillboardCommand::Create(BaseCommand* parent, GameObject* anchor) {
  // The anchor has to be set before the command runs, since CreatePanel places the card under it.
  const auto command = CreateAs<TieredSpenderBillboardCommand>(parent);
  command->anchor = anchor;
  return command;
}
Ref<TieredSpenderPanel> TieredSpenderBillboardCommand::CreatePanel() {
  return Instantiate<TieredSpenderBillboardPanel>("DynamicEntries/TopHome/TopHomeBillboardTieredSpender", anchor);
}
Routine TieredSpenderBillboardCommand::EndWithEvent() {
  // The end date is copied into the check, so a model that arrives later doesn't move the moment
  // at which the card ends.
  co_await Until([end = tieredSpenderModel.definition->endDate] { return DateTime::UtcNow() >= end; });
  // A click may have set a result already, and that one must stand.
  if (result == Result::None) SetResult(Result::Cancel);
}
Routine TieredSpenderBillboardCommand::ProcessClick(Ref<GameObject> /*clicked*/) {
  // Opens nothing itself: the result tells the parent that the card was pressed.
  co_return SetResult(Result::Clicked);
}

// ---- Store
Ref<TieredSpenderProgressBarWidgetCommand> TieredSpenderProgressBarWidgetCommand::Create(BaseCommand* parent) {
  return CreateAs<TieredSpenderProgressBarWidgetCommand>(parent);
}
Ref<TieredSpenderPanel> TieredSpenderProgressBarWidgetCommand::CreatePanel() {
  return Instantiate<TieredSpenderProgressBarWidget>("DynamicEntries/TieredSpender/TieredSpenderProgressBarWidget",
                                                     anchor);
}
// The panel appears some time after the command starts, so callers have to ask again rather than
// keep an early null.
Button* TieredSpenderProgressBarWidgetCommand::GetButton() const {
  return panel ? panel->gameObject->Find<Button>() : nullptr;
}

// Defined here rather than in the header, which works as long as it is used only in this source
// file.
template <class T>
Ref<T> TieredSpenderItemWidgetCommand::MakeFor(BaseCommand* parent, const Item* selectedItem) {
  const Ref<T> command = CreateAs<T>(parent);
  // Without an item the widget is treated as for one that doesn't cost coins, so it may show. The
  // flag must be set before the command runs, because OnRun reads it.
  command->isCoinItem = selectedItem && selectedItem->IsCoinItem();
  return command;
}
void TieredSpenderItemWidgetCommand::OnRun() {
  // For a coin item the base's run is skipped altogether.
  if (!isCoinItem) TieredSpenderBaseCommand::OnRun();
}

Ref<TieredSpenderNextRewardWidgetCommand> TieredSpenderNextRewardWidgetCommand::Create(BaseCommand* parent,
                                                                                       const Item* selectedItem) {
  // Takes only the item's kind of price from it; the reward shown comes from the event's model.
  return MakeFor<TieredSpenderNextRewardWidgetCommand>(parent, selectedItem);
}
Ref<TieredSpenderPanel> TieredSpenderNextRewardWidgetCommand::CreatePanel() {
  return Instantiate<TieredSpenderNextRewardWidget>("DynamicEntries/TieredSpender/TieredSpenderNextRewardWidget",
                                                    anchor);
}

Ref<TieredSpenderCongratulationWidgetCommand> TieredSpenderCongratulationWidgetCommand::Create(
    BaseCommand* parent, const Item* selectedItem) {
  // Shares the rule for coin items with the next-reward widget, so a receipt for such an item gets
  // no congratulation.
  return MakeFor<TieredSpenderCongratulationWidgetCommand>(parent, selectedItem);
}
Ref<TieredSpenderPanel> TieredSpenderCongratulationWidgetCommand::CreatePanel() {
  return Instantiate<TieredSpenderCongratulationWidget>(
      "DynamicEntries/TieredSpender/TieredSpenderCongratulationWidget", anchor);
}
