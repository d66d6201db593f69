/*
 * Sends the request to join a level and reports the outcome twice: as the general command result,
 * and as detailedResult, which tells the caller why a join was refused. A success also updates the
 * balances and drops the shootout data held by the model.
 */
#include "events/shootouts/levels/ShootoutsJoinCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/events/JoinShootoutRequest.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "state/player/PlayerLogic.h"

using Result = ShootoutsCommandResult;

namespace {
ShootoutsJoinCommand::DetailedResult ReasonOf(std::int32_t errorCode) {
  using enum ShootoutsJoinCommand::DetailedResult;
  switch (errorCode) {
    case ServerError::NotEnoughCoins: return NotEnoughCoins;
    case ServerError::NotEnoughCredits: return NotEnoughCredits;
    case ServerError::ShootoutLevelNotOpen: return InvalidSection;
    // Refusals without a case of their own share one reason, so an unknown code still counts as a
    // refusal.
    default: return Refused;
  }
}

// -1: not in the reply
void TakeBalances(const JoinShootoutRequest& joined) {
  // A balance of 0 is real and must be stored, for example when the fee took the last coins.
  if (joined.Coins() >= 0) PlayerLogic::SetCoinBalance(joined.Coins());
  if (joined.Credits() >= 0) PlayerLogic::SetCreditBalance(joined.Credits());
}
}  // namespace

Routine ShootoutsJoinCommand::RunShootoutsCommand() {
  const ShootoutsModelPtr model = GetShootoutsModel();
  const auto request = New<JoinShootoutRequest>(model->activeShootoutId, sectionId);
  // Refusals are handled by the level screen.
  if (!co_await Send(this, request,
                     {.message = StringTable::GetString("webrequest.shootouts.joinshootout"),
                      .shouldShowFailure = std::not_fn(IsRefused)})) {
    // Other failures keep UnhandledError, since Send has already shown them.
    if (IsRefused(*request)) detailedResult = ReasonOf(request->errorCode);
    result = Result::CreateRequestErrorResult(*request);
    co_return;
  }
  TakeBalances(*request);
  detailedResult = DetailedResult::Joined;
  result = Result::Success();
  // Relies on the caller having set playerStatus; its default would count every join as the first.
  shootoutsNavSession->initialJoin = playerStatus == PlayerStatus::NotJoined;
  model->ClearActiveShootoutData();  // outdated: the player has joined
  model->activeShootoutSectionBallPrize.reset();
}
