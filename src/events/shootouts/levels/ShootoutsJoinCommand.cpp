#include "events/shootouts/levels/ShootoutsJoinCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/events/JoinShootoutRequest.h"
#include "net/transport/Send.h"
#include "shop/catalogue/purchase/Spending.h"
#include "state/player/PlayerLogic.h"

using Result = ShootoutsCommandResult;

namespace {
// The screen answers these by itself.
struct Refusal {
  std::int32_t errorCode;
  ShootoutsJoinCommand::DetailedResult result;
};
constexpr Refusal refusals[] = {
    {3083, ShootoutsJoinCommand::DetailedResult::NotEnoughCoins},
    {3000, ShootoutsJoinCommand::DetailedResult::NotEnoughCredits},
    {3154, ShootoutsJoinCommand::DetailedResult::InvalidSection},
};
const Refusal* FindRefusal(const JoinShootoutRequest& request) {
  const auto* found = std::ranges::find(refusals, request.errorCode, &Refusal::errorCode);
  return found == std::end(refusals) ? nullptr : found;
}

// -1: the server doesn't tell.
void TakeBalances(const JoinShootoutRequest& joined) {
  if (joined.Coins() >= 0) PlayerLogic::SetCoinBalance(joined.Coins());
  if (joined.Credits() >= 0) PlayerLogic::SetCreditBalance(joined.Credits());
}
}  // namespace

Routine ShootoutsJoinCommand::RunShootoutsCommand() {
  const ShootoutsModelPtr model = GetShootoutsModel();
  const auto request = New<JoinShootoutRequest>(model->activeShootoutId, sectionId);
  const bool hasJoined =
      co_await Send(this, request,
                    {.message = StringTable::GetString("webrequest.shootouts.joinshootout"),
                     .shouldShowFailure = [request = &*request](const Request&) { return !FindRefusal(*request); },
                     .wasCarriedOut = Spending::HasPaid()});
  if (!hasJoined) {
    if (const Refusal* refusal = FindRefusal(*request)) detailedResult = refusal->result;
    result = Result::CreateRequestErrorResult(*request);
    co_return;
  }
  if (request->response) TakeBalances(*request);
  detailedResult = DetailedResult::Joined;
  result = Result::Success();
  shootoutsNavSession->initialJoin = playerStatus == PlayerStatus::NotJoined;
  model->ClearActiveShootoutData();  // The player stands elsewhere now.
  model->activeShootoutSectionBallPrize.reset();
}
