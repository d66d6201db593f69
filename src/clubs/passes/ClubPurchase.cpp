#include "clubs/passes/ClubPurchase.h"

#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/GetCCActivePlayerCountRequest.h"
#include "net/api/inventory/GiftCCPassToClub.h"
#include "net/transport/Send.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> BuyForClub(Ref<BaseCommand> parent, FeaturePurchase purchase) {
  const auto flow = co_await Call(PurchaseFlowCommand::Create(parent, std::move(purchase)));
  if (flow->reason == PurchaseFlowCommand::FailureReason::Credits) co_await ShortBalance::Tell(parent, false);
  co_return flow->result == PurchaseFlowCommand::Result::Success;
}

FeaturePurchase PassesForClub(const std::string& groupKey, std::int32_t price) {
  return {.request = New<GiftCCPassToClub>(groupKey),
          .progressText = StringTable::GetString("gift.giftingpasses"),
          .price = price};
}

// The server counts the buyer, too.
RoutineOf<std::optional<int>> CountPassReceivers(Ref<BaseCommand> owner, std::shared_ptr<const CountryClubData> club) {
  if (!club || !club->csClubId) co_return std::nullopt;
  const auto request = New<GetCCActivePlayerCountRequest>(*club->csClubId);
  if (!co_await Send(owner, request)) co_return std::nullopt;
  const bool hasPlayed = PlayerLogic::CurrentPlayer()->lastGameFinishedDate >=
                         DateTime::UtcNow() - TimeSpan::FromHours(hoursOfPassReceivers);
  co_return *request->response - hasPlayed;
}
