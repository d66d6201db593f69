#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "events/TurfWarData.h"
#include "shop/promotions/BillboardCommand.h"

// Shows how many members have answered the call to arms, or that an opponent is being searched for.
class TurfWarBillboardEntry final : public TemplateParts {
 public:
  void Init(const TurfWarData& war, bool canActivate);

 private:
  Part<GameObject> callToArmsParent{this, "callToArmsParent"}, unlockedParent{this, "unlockedParent"};
  Part<GameObject> activeParent{this, "activeParent"};
  Part<Label> playerCountLabel{this, "playerCountLabel"};
  Part<ProgressBar> callToArmsProgress{this, "callToArmsProgress"};
};

// The card for the turf war. A press starts the search for an opponent once enough members are ready.
class TurfWarBillboardCommand final : public BillboardCommand<TurfWarBillboardCommand> {
 public:
  void Refresh();

 private:
  void OnRun() override;  // doesn't end by itself
  void OnClick() override;
  void OnTimeOver();
  Routine Activate();
};

// The card for the winners' circle. The command ends if there is no event.
class WinnersCircleBillboardCommand final : public BillboardCommand<WinnersCircleBillboardCommand> {
 private:
  Routine RunInternal() override;
  void OnClick() override;
};
