#pragma once
#include "devices/ExitDeviceModeDeepLink.h"
#include "shop/promotions/BillboardCommand.h"

// The card of players with a swing device: to play, and to go back to playing on the screen.
class SkytrakBillboardCommand final : public BillboardCommand<SkytrakBillboardCommand> {
 private:
  void OnRun() override { AddCard(menuPanel->deviceBillboardEntryPrefab); }
  void OnClick() override { Go(std::make_shared<ExitDeviceModeDeepLink>()); }
};
