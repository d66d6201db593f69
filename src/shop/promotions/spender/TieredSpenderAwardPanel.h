/*
 * Declares a panel that its caller steps through: ShowInitial before PlayInitial, then the flight
 * of the prizes, the final table and Close. The panel doesn't act on taps itself; it hands out a
 * listener for its two buttons and tells by IsRedeemButton which of them was hit.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/promotions/spender/TieredSpenderPrizes.h"
#include "shop/promotions/spender/TieredSpenderProgressBarNestedComponent.h"
#include "ui/BasePanel.h"

class ClickListener;

// The award screen, in three phases: the announcement, the flight of the prizes, and their table.
class TieredSpenderAwardPanel final : public BasePanel {
 public:
  // The bar starts from `from`. If isNewTier is false, the texts give the credits still missing
  // for displayTier instead of congratulations.
  void ShowInitial(TieredSpenderVisitor& visitor, const TieredSpenderModel& model, std::int64_t from,
                   const TieredSpenderModel::Tier& displayTier, bool isNewTier);
  Routine PlayInitial();
  Routine AnimatePrizes(std::vector<Reward> rewards);
  Routine UpdateFinal(bool canRedeem, std::vector<Reward> rewards);
  Routine Close();

  Ref<ClickListener> CreateClickListener() const;
  // For clicks from CreateClickListener, false means the skip button.
  bool IsRedeemButton(const GameObject* clicked) const { return clicked == redeemButton->gameObject; }

 private:
  void Cleanup();
  std::vector<Ref<Widget>> PopulatePrizeTable(const std::vector<Reward>& rewards);
  void AimFlightAt(const GameObject& place);

  Part<TieredSpenderProgressBarNestedComponent> nestedProgressBar{this, "nestedProgressBar"};
  Part<GameObject> labels{this, "labels"};
  Part<Label> headlineLabel{this, "headlineLabel"}, actionLabel{this, "actionLabel"}, tierLabel{this, "tierLabel"};
  Part<Label> receivedPrizeLabel{this, "receivedPrizeLabel"};
  PartList<GameObject> newRedeemableTierObjects{this, "newRedeemableTierObjects"};
  // One of the two is filled at a time, depending on the number of prizes.
  Part<GameObject> prizeTable{this, "prizeTable"}, manyPrizesTable{this, "manyPrizesTable"};
  // Also serves as the flying prize, even when the table shows the small entries.
  Part<TieredSpenderTierPrizeEntryComponent> prizeEntryPrefab{this, "prizeEntryPrefab"};
  Part<TieredSpenderTierPrizeEntryComponent> smallPrizeEntryPrefab{this, "smallPrizeEntryPrefab"};
  Part<PlayTween> prizeAnimation{this, "prizeAnimation"};  // holds the prize that flies
  Part<PlayTween> panelTween{this, "panelTween"};
  Part<Button> redeemButton{this, "redeemButton"}, skip{this, "skip"};
  Part<Label> skipLabel{this, "skipLabel"};
};

Ref<TieredSpenderAwardPanel> CreateTieredSpenderAwardPanel();
