#pragma once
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
