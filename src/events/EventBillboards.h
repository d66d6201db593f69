#pragma once
#include "engine/ui/controls/ProgressBar.h"
#include "events/TurfWarData.h"
#include "shop/promotions/BillboardCommand.h"

// On the picture of its card: how far the club's call to arms is, or that a rival is looked for.
class TurfWarBillboardEntry final : public TemplateParts {
 public:
  void Init(const TurfWarData& war, bool canActivate);

 private:
  Part<GameObject> callToArmsParent{this, "callToArmsParent"}, unlockedParent{this, "unlockedParent"};
  Part<GameObject> activeParent{this, "activeParent"};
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
