#include "events/clash/ClashGame.h"

#include "net/api/game/GameSetupRequest.h"
#include "play/game/flow/GameSetupSteps.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"

RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId) {
  const auto request = New<GameSetupRequest>();
  request->countryClubBattleId = battleId;
  if (co_await CreateGame(parent, request) != GameCreation::Ready) co_return false;
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_return true;
}
