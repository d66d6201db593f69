/*
 * Asks the server for the game of a club battle again and again until it is ready, and gives up on
 * any answer but the wish for other clubs.
 */
#include "events/clash/ClashGame.h"

#include "net/api/game/GameSetupRequest.h"
#include "play/game/flow/GameSetupSteps.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"

RoutineOf<bool> SetUpClashGame(Ref<BaseCommand> parent, std::string battleId, std::function<Covered()> cover) {
  for (;;) {
    const auto request = New<GameSetupRequest>();
    request->countryClubBattleId = battleId;
    const GameCreation creation = co_await CreateGame(parent, request);
    if (creation == GameCreation::Ready) break;
    if (creation != GameCreation::OtherClubsWanted) co_return false;
    // Lives until the end of this pass, so it spans the equipment screen and is gone before the
    // next request.
    const Covered below = cover();
    co_await Call(TopEquipmentCommand::CreateWithoutZazUrazLink(&*parent));
  }
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_return true;
}
