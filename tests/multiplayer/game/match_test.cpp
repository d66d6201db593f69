#include "multiplayer/end/MPWinnerCommand.h"
#include "multiplayer/game/MPTurnIndicatorPanel.h"
#include "multiplayer/game/MatchTest.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "net/transport/ClientSession.h"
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

TEST_F(MatchTest, TheServerMayEndATurn) {
  StartMatch("Type=3", "front_9");
  CaseyLoads();
  AwaitShotSetup();
  const auto turn = [this](const char* name, int next, const std::string& more = {}) {
    return "<e Code=\"" + std::string(name) + "\" Channel=\"5\" ActorNr=\"" + std::to_string(caseyActor) + "\" NextUserActorNum=\"" +
           std::to_string(next) + "\" " + more + "/>";
  };
  const int robinActor = 2;

  // A suggestion to drop the game covers the shot, which goes on after a no.
  Push("<e Code=\"113\" UserId=\"" + caseyId + "\" DropId=\"d1\" ActorNr=\"" + std::to_string(caseyActor) + "\"/>");
  EXPECT_EQ(TextOf("Message"), "Casey suggests ending the game here, without a loser.");
  Photograph("mp-drop");
  Click("ButtonDecline");
  RunUntil([&] { return CallsOf("DropResponse") == 1; });
  AwaitShotSetup();

  // The clock ran out: a warning, and it's the other's turn.
  Push(turn("108", caseyActor,
            "UserId=\"" + ClientSession::Instance().userId + "\" PenaltyShot=\"0\" RemainingTries=\"2\""));
  CaseyLoads();
  const Ref<PlayRemoteShotCommand> remote(Await<PlayRemoteShotCommand>());

  // A second start changes nothing, and neither does the setup of somebody else.
  Push("<e Code=\"104\"/>");
  Push(turn("122", robinActor, "IsPlayerHoleComplete=\"true\""));
  RunUntil([&] { return !remote; });
  CaseyLoads();
  AwaitShotSetup();

  Push(
      "<e Code=\"106\" ResultReason=\"2\" Winner=\"2\" WinnerUsername=\"Robin\" Purse=\"90\"><Result>"
      "<e ActorNum=\"2\" UserId=\"" +
      ClientSession::Instance().userId + "\" Score=\"1\"/><e ActorNum=\"3\" UserId=\"" + caseyId +
      "\" Score=\"NE\"/></Result></e>");
  Await<MPWinnerCommand>();
  Pass(1);
  Photograph("mp-winner");
  EXPECT_EQ(TextOf("winnerLabel"), "Winner");
}
