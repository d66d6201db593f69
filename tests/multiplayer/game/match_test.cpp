#include "multiplayer/game/MPTurnIndicatorPanel.h"
#include "multiplayer/game/MatchTest.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "play/shot/ShotParameters.h"

TEST_F(MatchTest, PlayersTakeTurns) {
  StartMatch();
  Await<MPTurnIndicatorPanel>();
  Pass(1);
  Photograph("mp-turn");
  CaseyLoads();
  AwaitShotSetup();
  PlayTurn("feet=2");

  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());
  CaseyAims("JEX_08_01_7I");
  RunUntil([&] { return Shot().clubId == "JEX_08_01_7I"; });
  Photograph("mp-opponent-aims");
  CaseyHits("end=cup");
  RunUntil([&] { return remote->IsResolving(); });
  Pass(3);
  Photograph("mp-opponent-flight");
  RunUntil([&] { return !remote; });
}
