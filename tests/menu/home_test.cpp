#include "core/events/ApplicationEventManager.h"
#include "menu/HomeTest.h"
#include "state/player/PlayerLogic.h"

TEST_F(Home, ShowsThePlayerAndFollowsTheBalances) {
  Photograph("home");
  EXPECT_EQ(TextOf("nameAndTierCell"), "Robin");
  PlayerLogic::SetCoinBalance(1234567);
  EXPECT_EQ(TextOf("ButtonSoftCurrency"), "1,234,567");
}

TEST_F(Home, WhatIsNotThereYetSaysSoAndLeadsBack) {
  for (const char* button : {"ButtonCountryClubs", "ButtonCountryClubs"}) {
    Click(button);
    RunUntil([&] { return Find<ConfirmPanel>() && !Find<TopHomeMenuPanel>(); });
    Click("ButtonCancel");
    RunUntil([&] { return IsHome(); });
  }
}

TEST_F(Home, TheBackKeyAsksToLeaveOnlyAtHome) {
  const auto pressBack = [] {
    ApplicationEventManager::onDeviceBack->Offer(ApplicationEventManager::DeviceKeyEvent::Handled);
  };
  RunUntil([&] { return bool(*ApplicationEventManager::onDeviceBack); });
  pressBack();
  RunUntil([&] { return Find<ConfirmPanel>() != nullptr; });
  pressBack();
  RunUntil([&] { return Find<ConfirmPanel>() == nullptr; });
  Click("ButtonCountryClubs");
  RunUntil([&] { return Find<ConfirmPanel>() && !Find<TopHomeMenuPanel>(); });
  pressBack();
  RunUntil([&] { return IsHome(); });
  EXPECT_EQ(Find<ConfirmPanel>(), nullptr);
}
