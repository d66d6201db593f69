/*
 * Fills the session's shared model from the server, one request after the other. Commands name
 * what they need through Need, so asking for the prizes first selects a shootout and loads it. The
 * order matters because the later requests carry the id that the selection stores in the model.
 * When Need or SendRequest returns false, the command stops there and the reason is already in
 * `result`.
 */
#include "events/shootouts/flow/ShootoutsLoading.h"

#include "core/strings/StringTable.h"
#include "events/shootouts/levels/ShootoutsLevelSelectionCommand.h"
#include "net/api/catalogue/GetItemGroupItemRequest.h"
#include "net/api/events/GetShootoutLeaderboardRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "state/session/SessionLogic.h"

using Result = ShootoutsCommandResult;
using StringTable::GetString;

// ---- Selection
RoutineOf<bool> ShootoutsSelectActiveCommand::GetDependencies() {
  // A member, because RunShootoutsCommand chooses from the same response after this routine has
  // ended.
  request = New<GetShootoutListRequest>();
  if (!co_await SendRequest(request)) co_return false;
  GetShootoutsModel()->shootouts = request->response->shootouts;
  co_return true;
}
Routine ShootoutsSelectActiveCommand::RunShootoutsCommand() {
  const auto& offered = *request->response;
  const ShootoutData* chosen = offered.GetShootoutData(SessionLogic::ActiveShootoutId());
  if (!chosen) chosen = offered.FindActive();
  // The last resort is the first entry, so `chosen` stays null only if the list is empty. It
  // points into the response, which `request` keeps alive.
  if (!chosen && !offered.shootouts.empty()) chosen = &offered.shootouts.front();
  if (chosen) GetShootoutsModel()->activeShootoutId = chosen->id;
  result = chosen ? Result::Success() : Result::CreateCommandErrorResult(GetString("Shootouts.NoShootouts"));
  co_return;
}

// ---- The shootout
bool ShootoutsLoadActiveCommand::ShouldRun() {
  const auto& model = *GetShootoutsModel();
  // One missing piece is enough to load both again: a model with shootout data but no risk pools
  // also gets new shootout data.
  return !model.activeShootoutData || model.activeShootoutId.empty() || !model.riskPools || model.IsOutdated();
}
RoutineOf<bool> ShootoutsLoadActiveCommand::GetDependencies() {
  if (!co_await Need<ShootoutsSelectActiveCommand>()) co_return false;
  const ShootoutsModelPtr model = GetShootoutsModel();
  const auto shootout = New<GetShootoutRequest>(model->activeShootoutId);
  if (!co_await SendRequest(shootout)) co_return false;
  // Stored before the pools are requested. If that request fails, this data stays, and pools that
  // are still missing make ShouldRun true on the next try.
  model->SetActiveShootoutData(*shootout->response);
  const auto pools = New<GetRiskPoolsRequest>();
  if (!co_await SendRequest(pools)) co_return false;
  model->SetRiskPools(pools->response->riskPools);
  co_return true;
}
Routine ShootoutsLoadActiveCommand::RunShootoutsCommand() {
  // The work is done in the dependencies, but a result must still be set: ending without one
  // counts as an UncaughtError.
  result = Result::Success();
  co_return;
}

RoutineOf<bool> ShootoutsLoadActiveLeaderboardCommand::GetDependencies() {
  if (!co_await Need<ShootoutsSelectActiveCommand>()) co_return false;
  const auto request = New<GetShootoutLeaderboardRequest>(GetShootoutsModel()->activeShootoutId);
  if (!co_await SendRequest(request)) co_return false;
  shootoutsNavSession->AddLeaderboard(request->response->shootoutLeaderboardData);
  co_return true;
}
Routine ShootoutsLoadActiveLeaderboardCommand::RunShootoutsCommand() {
  result = Result::Success();
  co_return;
}

// ---- Prizes
RoutineOf<bool> ShootoutsLoadPrizesCommand::GetDependencies() {
  if (!co_await Need<ShootoutsLoadActiveCommand>()) co_return false;
  const auto request = New<GetShootoutPrizesRequest>(GetShootoutsModel()->activeShootoutId, "");
  if (!co_await SendRequest(request)) co_return false;
  GetShootoutsModel()->SetShootoutPrizes(request->response->distributions);
  co_return true;
}
Routine ShootoutsLoadPrizesCommand::RunShootoutsCommand() {
  result = Result::Success();
  co_return;
}

bool ShootoutsLoadPrizeDistributionDataCommand::ShouldRun() {
  const auto& model = *GetShootoutsModel();
  // A missing ball is reason enough to run, even if the prizes are there.
  return !model.activeShootoutSectionBallPrize || !model.prizeDistributions || model.prizeDistributions->empty();
}
RoutineOf<bool> ShootoutsLoadPrizeDistributionDataCommand::GetDependencies() {
  return Need<ShootoutsLevelSelectionCommand, ShootoutsLoadActiveCommand>();
}
Routine ShootoutsLoadPrizeDistributionDataCommand::RunShootoutsCommand() {
  const ShootoutsModelPtr model = GetShootoutsModel();
  const auto* section = model->ActiveShootoutSectionData();
  if (!section) {
    result = Result::CreateCommandErrorResult("No active section.");
    co_return;
  }
  if (!model->FindActiveShootoutSectionDistribution()) {
    const auto prizes = New<GetShootoutPrizesRequest>(model->activeShootoutId, section->id);
    // No result needs to be set here, since SendRequest has left the reason in it.
    if (!co_await SendRequest(prizes)) co_return;
    if (!prizes->IsResponseValid()) {
      result = Result::CreateRequestErrorResult(*prizes);
      co_return;
    }
    model->SetShootoutPrizes(prizes->response->distributions);
  }
  // The page works without the ball. Its data is requested again if the player opens the ball's card.
  const auto ball = New<GetItemGroupItemRequest>(model->ActiveShootoutSectionBallPrizeId(), false);
  // Uses Send instead of SendRequest, which would put a failure into `result`. The command
  // succeeds with or without the ball.
  if (co_await Send(this, ball, inSilence)) model->activeShootoutSectionBallPrize = ball->response->item;
  result = Result::Success();
}
