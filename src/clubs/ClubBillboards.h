#pragma once
#include "clubs/CountryClubEvent.h"
#include "core/text/DateTimeHelper.h"
#include "shop/promotions/BillboardCommand.h"

// Invites players without a club to look for one.
class JoinCountryClubBillboardCommand final : public BillboardCommand<JoinCountryClubBillboardCommand> {
 private:
  void OnRun() override { AddCard(menuPanel->joinCCBillboardEntryPrefab); }  // never ends by itself
  void OnClick() override;
};

// The contest that the player's club is in. The command ends when the card is pressed.
class CountryClubClashBillboardCommand final : public BillboardCommand<CountryClubClashBillboardCommand> {
 public:
  CountryClubEvent eventData;
  bool isClicked = false;
  bool TimeExpired() const { return DateTime::Now() >= DateTimeHelper::WhenServerKnows(eventData.endDate); }

 private:
  void OnRun() override;
  void OnClick() override;
};
