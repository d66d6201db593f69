#pragma once
#include "clubs/CountryClubEvent.h"
#include "core/text/DateTimeHelper.h"
#include "shop/promotions/BillboardCommand.h"

// Invites a player without a club to have a look at them.
class JoinCountryClubBillboardCommand final : public BillboardCommand<JoinCountryClubBillboardCommand> {
 private:
  void OnRun() override { AddCard(menuPanel->joinCCBillboardEntryPrefab); }  // stays
  void OnClick() override;
};

// The contest that the player's club is in. Ends when it is pressed.
class CountryClubClashBillboardCommand final : public BillboardCommand<CountryClubClashBillboardCommand> {
 public:
  CountryClubEvent eventData;
  bool isClicked = false;
  bool TimeExpired() const { return DateTime::Now() >= DateTimeHelper::WhenServerKnows(eventData.endDate); }

 private:
  void OnRun() override;
  void OnClick() override;
};
