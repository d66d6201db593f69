#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "events/TurfWarData.h"
#include "shop/promotions/BillboardCommand.h"

// How far the club's call to arms is: the part of its card that others don't have.
class TurfWarBillboardEntry final : public TemplateParts {
 public:
  void Init(const TurfWarData& war, bool canActivate);

 private:
  Part<GameObject> callToArmsParent{this, "callToArmsParent"};
  Part<Label> playerCountLabel{this, "playerCountLabel"};
  Part<ProgressBar> callToArmsProgress{this, "callToArmsProgress"};
};

// How the contest with another club stands. A press calls the club together once enough members are ready.
class TurfWarBillboardCommand final : public BillboardCommand<TurfWarBillboardCommand> {
 public:
  void Refresh();

 private:
  void OnRun() override;  // stays
  void OnClick() override;
  void OnTimeOver();
  Routine Activate();
};

// The challenge with the rings around the pin. Ends when there is none.
class WinnersCircleBillboardCommand final : public BillboardCommand<WinnersCircleBillboardCommand> {
 private:
  Routine RunInternal() override;
  void OnClick() override;
};
