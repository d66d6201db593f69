#pragma once
#include "events/ShootoutsActiveLandingCommand.h"
#include "events/TurfWarData.h"
#include "shop/promotions/BillboardCommand.h"

// How the contest with another club stands. A press calls the club together once enough members are ready.
class TurfWarBillboardCommand final : public BillboardCommand<TurfWarBillboardCommand> {
 public:
  void Refresh();

 private:
  void OnRun() override;  // stays
  void OnClick() override;
  Routine Activate();
};

// The challenge with the rings around the pin. Ends when there is none.
class WinnersCircleBillboardCommand final : public BillboardCommand<WinnersCircleBillboardCommand> {
 private:
  Routine RunInternal() override;
  void OnClick() override;
};

// The shootout that the player is in, or may join. Ends when it can't be shown.
class ShootoutsMainMenuTestCommand final : public BillboardCommand<ShootoutsMainMenuTestCommand> {
 public:
  ShootoutsModelPtr shootoutsModel;

 private:
  Routine RunInternal() override;
  Routine LoadShootout();
  DateTime ShowShootout(const ShootoutData& shootout);  // until then
  void OnClick() override;
};
