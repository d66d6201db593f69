#include "events/shootouts/levels/ShootoutsJoinCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/events/JoinShootoutRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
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
  const auto sending =
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.shootouts.joinshootout"));
  sending->shouldShowFailure = [request = &*request](const Request&) { return !FindRefusal(*request); };
  co_await Call(sending);

  switch (sending->result) {
    case ExecuteRequestCommand::Result::Canceled:
      detailedResult = DetailedResult::Canceled;
      result = Result::Canceled();
      break;
    case ExecuteRequestCommand::Result::Failed:
      if (const Refusal* refusal = FindRefusal(*request)) detailedResult = refusal->result;
      result = Result::CreateRequestErrorResult(*request);
      break;
    case ExecuteRequestCommand::Result::Success:
      TakeBalances(*request);
      detailedResult = DetailedResult::Joined;
      result = Result::Success();
      shootoutsNavSession->initialJoin = playerStatus == PlayerStatus::NotJoined;
      model->ClearActiveShootoutData();  // The player stands elsewhere now.
      model->activeShootoutSectionBallPrize.reset();
      break;
  }
}
