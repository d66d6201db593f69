#include "events/clash/ClashGame.h"

#include "core/strings/StringTable.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/game/flow/GameSetupSteps.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/game/rules/GameSetup.h"

RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId) {
  const auto request = New<GameSetupRequest>();
  request->countryClubBattleId = battleId;
  const auto runner = ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.creategame"));
  runner->AddResultAction(ErrorDialogAction::UpdateClubs);
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  if (!co_await TryToSetUpGame(parent, [&] { GameLogic::HandleGameSetupRequest(*request); })) co_return false;
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_return true;
}
