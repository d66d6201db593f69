/*
 * Declares the screen's panel and its rows. A row separates what is fixed from what changes: Init
 * fills it from its tier, and ShowState runs again for each update of the panel. Since the panel
 * keeps its rows, an expanded one stays expanded when the model changes.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/promotions/spender/TieredSpenderPanel.h"
#include "shop/promotions/spender/TieredSpenderPrizes.h"
#include "shop/promotions/spender/TieredSpenderProgressBarNestedComponent.h"
#include "ui/widgets/TimerLabel.h"

// One tier on the event's screen. A tap lists its prizes by name.
class TieredSpenderTierEntryComponent final : public TemplateParts {
 public:
  // Call it once, before the other methods: they use the tier and its name, and a second call
  // would add the prizes to the grid again.
  void Init(const TieredSpenderModel& model, int index);
  void ShowState(const TieredSpenderModel& model);
  void Expand();  // or closes it again
  bool IsRedeemButton(const GameObject* clicked) const { return clicked == redeemButton->gameObject; }

 private:
  Part<Label> tierNameLabel{this, "tierNameLabel"}, limitLabel{this, "limitLabel"};
  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Part<Button> redeemButton{this, "redeemButton"};
  Part<GameObject> prizesGrid{this, "prizesGrid"};
  Part<TieredSpenderTierPrizeEntryComponent> prizeEntryPrefab{this, "prizeEntryPrefab"};
  Part<GameObject> expandedPrizes{this, "expandedPrizes"};
  Part<TieredSpenderHomeExpandedPrizeEntry> expandedPrizeEntry{this, "expandedPrizeEntry"};
  Part<PlayTween> tweenParent{this, "tweenParent"};

  // A copy, so that the row doesn't depend on the lifetime of the model that it came from.
  TieredSpenderModel::Tier tier;
};

// The event's screen: its bar, and every tier, the highest first.
class TieredSpenderHomePanel final : public TieredSpenderPanel {
 public:
  void UpdatePanel(TieredSpenderVisitor& visitor, const TieredSpenderModel& model) override;

 private:
  Routine ScrollTo(Ref<GameObject> targetRow);  // null: only scrolls back into the bounds

  Part<Label> titleLabel{this, "titleLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<TieredSpenderProgressBarNestedComponent> nestedProgressBar{this, "nestedProgressBar"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> table{this, "table"};
  Part<TieredSpenderTierEntryComponent> rowPrefab{this, "rowPrefab"};

  // Filled by the first UpdatePanel and kept from then on, so a later model doesn't add or remove
  // rows.
  std::vector<Ref<TieredSpenderTierEntryComponent>> rows;
};

Ref<TieredSpenderHomePanel> CreateTieredSpenderHomePanel();
