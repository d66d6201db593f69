/*
 * Runs the dialog in which the player adds credits to a leaderboard's prize. The panel yields the
 * chosen amount, which becomes a gift request paid for through BuyForClub. Only a completed
 * purchase sets Success and logs the event; the other ways out keep the default Exit, so the
 * caller can tell whether to reload.
 */
#include "clubs/boards/CCHomeLeaderboardsAddPrizesCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/boards/CCHomeLeaderboardsAddPrizesPanel.h"
#include "clubs/passes/ClubPurchase.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/GiftCCLeaderboardCreditsRequest.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/FeaturePurchase.h"
#include "ui/OwnPanel.h"

Ref<CCHomeLeaderboardsAddPrizesCommand> CCHomeLeaderboardsAddPrizesCommand::Create(
    BaseCommand* parent, std::shared_ptr<const CountryClubData> club, PurchaseSource purchaseSource) {
  const auto command = TypedBaseCommand::Create(parent);
  command->club = std::move(club);
  command->purchaseSource = purchaseSource;
  return command;
}

Routine CCHomeLeaderboardsAddPrizesCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateCCHomeLeaderboardsAddPrizesPanel());
  panel->Init();
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  const std::int32_t prizeAmount = panel->PrizeAmount();
  // Leaving the panel and pressing purchase with no amount chosen both end here, before anything
  // is requested.
  if (clicked != panel->purchaseButton->gameObject || !prizeAmount) co_return;
  panel->Hide(true);
  const bool isGoals = purchaseSource == PurchaseSource::Goal;
  // The amount is both the gift and its price, so a prize of 500 has a price of 500.
  const FeaturePurchase prize{.request = New<GiftCCLeaderboardCreditsRequest>(prizeAmount, isGoals),
                              .progressText = StringTable::GetString("gift.giftingpasses"),
                              .price = prizeAmount,
                              .waitsAFrame = true};
  if (!co_await BuyForClub(Ref<BaseCommand>(this), prize)) co_return;
  result = Result::Success;
  EventLogic::LogEvent("LeaderboardIncentive", "Incentivize", isGoals ? "Goal" : "XP",
                       CCLogic::GetClubTier(club->experienceLevel), prizeAmount, CCLogic::GetEventClubData());
}
