#include "net/api/game/GameSetupRequest.h"
#include "net/records/GameSetupData.h"
#include "tutorial/TrainingTest.h"
#include "tutorial/covers/FTETitlePanel.h"

TEST_F(Training, ANewPlayerLearnsToSwingAndToPutt) {
  StartClient("Casey", "first9");
  PlayThrough();
  EXPECT_TRUE(FTELogic::IsDone(FTELogic::Mandatory::SwingTraining));
  KillClientAndStartAgain();
  Await<TopHomeMenuPanel>();
  EXPECT_FALSE(Find<FTETitlePanel>());
}

TEST_F(Training, ANewPlayerIsAskedBeforeLeaving) {
  StartClient("Casey", "first9");
  Click("ButtonSkip");
  Click("ButtonCancel");
  Click("ButtonBegin");
  AwaitCoach("ExplainSwingButton");
  Click("ButtonExit");
  Pass(0.5);
  Photograph("training-exit");
  Click("ButtonCancel");
  SwingWithSlider(0.9F);  // The lesson goes on where it stopped.
  AwaitCoach("ExplainAccuracy");
  Click("ButtonExit");
  Click("ButtonConfirm");
  Await<TopHomeMenuPanel>();
  EXPECT_TRUE(FTEStatusManager::IsFTEComplete());
  EXPECT_FALSE(FTEStatusManager::IsFTE());
  EXPECT_EQ(Find<FTEFlowPutterCommand>(), nullptr);
}

TEST_F(Training, ReplayedTrainingEndsWithoutConfirmation) {
  for (const char* way : {"ButtonSkip", "ButtonExit"}) {
    SCOPED_TRACE(way);
    Replay();
    if (way == std::string("ButtonExit")) {
      Click("ButtonBegin");
      AwaitCoach("ExplainSwingButton");
    }
    Click(way);
    Await<TopHomeMenuPanel>();
  }
}

TEST_F(Training, ANewPlayerWhoIsInterruptedBeginsAnew) {
  server.Fault("operation=GameSetup&kind=errorCode&value=5");
  StartClient("Casey", "first9");
  CloseDialog();
  Await<FTEFlowPutterCommand>();
  Click("ButtonBegin");
  AwaitCoach("ExplainReverseView");
  Click("ButtonCamera");
  AwaitCoach("ExplainReadGreen");
  Click("ButtonExit");
  Click("ButtonCancel");
  Pass(0.5);
  AwaitCoach("ExplainReadGreen");  // The explanation is still shown.
  for (int time = 0; time < 2; ++time) {
    KillClientAndStartAgain();
    Await<FTEFlowShotCommand>();
    Click("ButtonBegin");
    AwaitCoach("ExplainSwingButton");
  }
}

TEST_F(Training, ASavedGameIsStillThereAfterwards) {
  GoHome();
  const auto round = New<GameSetupRequest>();
  round->courseId = "LARK";
  round->holes = "front_9";
  round->gameMode = GameMode::Ranked;
  round->gameType = GameType::StrokePlay;
  Send(round);
  Replay();
  Click("ButtonBegin");
  AwaitCoach("ExplainSwingButton");
  server.Fault("kind=expireSession");  // Signing in again tells the client about the saved game.
  SwingWithSlider(0.9F);
  AwaitCoach("ExplainAccuracy");
  EXPECT_TRUE(PlayerLogic::CurrentPlayer()->hasSavedGame);
  Click("ButtonExit");
  Await<TopHomeMenuPanel>();
  const auto saved = New<GetSavedGameRequest>();
  Send(saved);
  ASSERT_EQ(saved->state, Request::State::Ok);
  EXPECT_EQ(saved->response->game->id, round->response->data.gameId);
}

TEST_F(Training, FailedGameSetupTriesTheOtherTrainingThenOpensHome) {
  GoHome();
  for (int time = 0; time < 2; ++time) server.Fault("operation=GameSetup&kind=errorCode&value=5");
  Replay();
  for (int time = 0; time < 2; ++time) CloseDialog();
  Await<TopHomeMenuPanel>();

  server.Fault("operation=GameSetup&kind=reply&times=2", R"(<response ERR="0" GameId="without-holes"/>)");
  Replay();
  for (int time = 0; time < 2; ++time) {
    AwaitText("This game can’t be played");
    CloseDialog();
  }
  Await<TopHomeMenuPanel>();
}
