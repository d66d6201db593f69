// A player's evening at the venue: into a room, a game against company, and what it brings.
#include "events/coins/CoinAwardPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "play/RoundTest.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "ui/ClickListener.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/board/VelMoraScoreCardPanel.h"
#include "venue/entry/CreateVelMoraGameCommand.h"
#include "venue/entry/VelMoraEntryPanels.h"
#include "venue/room/VelMoraMessagePanel.h"
#include "venue/room/VelMoraRoomCommand.h"

namespace {
struct Venue : RoundTest {
  const std::string marlow = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03";
  Ref<CreateVelMoraGameCommand> entrance;

  void Enter(const char* room) {
    StartClient();
    GoHome();
    entrance = CreateVelMoraGameCommand::Create(Find<TopMainMenuCommand>());
    entrance->Run();
    for (int step = 0; step < 8 && !Seen("VelMoraMode1_Button"); ++step) Pass(0.5);
    while (!HasFailure() && Find<FTEVelMoraPanel>()) {
      Look("guide");
      Click("ButtonContinue");
      Pass(0.5);
    }
    Look("entrance");
    Click("VelMoraMode1_Button");
    Look("rooms");
    Click(room);
    if (room == std::string("Button_JoinPrivate_Game")) {
      Click("PlayerButton_" + marlow);
      Look("friends");
      Click("ButtonSendInvite");
    }
    RunUntil([&] { return entrance->GetState() >= BaseCommand::State::Exited; });
    ASSERT_EQ(entrance->result, CreateVelMoraGameCommand::Result::PlayGame);
    Find<TopMainMenuCommand>()->Destroy();
    VelMoraRoomCommand::Create(nullptr, false)->Run();
  }
  void Look(const std::string& name) {
    Pass(1);
    Photograph("venue-" + name);
  }
};
}  // namespace

TEST_F(Venue, PlaysOneGameAfterAnother) {
  Enter("Button_JoinOpen_Game");
  Look("waiting");
  RunUntil([&] { return VelMoraLogic::Session()->state == VelmoraGameSession::GameState::Pending; });
  Look("countdown");
  RunUntil([&] { return VelMoraLogic::IsGameActive(); });
  Look("start");
  server.OrderShot("target=White&ring=0");
  AwaitShotSetup();
  Look("aim");
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore > 0; });
  for (int picture = 0; picture < 9; ++picture) {
    Pass(1.2);
    Photograph("venue-flight" + std::to_string(picture));
  }
  AwaitShotSetup();
  Look("second");
  Click("ButtonVelmoraScorecard");
  Look("card");
  Click("Button_Continue");
  server.Post(server.Http() + "/control/contest?name=VelMora", "");
  RunUntil([&] { return Seen("Button_Main_Menu") != nullptr; });
  Look("end");
  Click("Button_Continue");
  Look("won");
  Click("Button_Main_Menu");
  RunUntil([&] { return Find<TopMainMenuCommand>() != nullptr; });
}

TEST_F(Venue, TakesAPlayerBackWhoWasCutOff) {
  Enter("Button_JoinOpen_Game");
  RunUntil([&] { return VelMoraLogic::Session()->state == VelmoraGameSession::GameState::Pending; });
  server.Post(server.Http() + "/control/contest?name=VelMora", "");
  RunUntil([&] { return VelMoraLogic::IsGameActive(); });
  server.OrderShot("target=White&ring=0");
  AwaitShotSetup();
  Swing();
  RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->totalScore > 0; });
  const int score = VelMoraLogic::Session()->ShotSession()->totalScore;
  Pass(10);

  KillClientAndStartAgain();
  RunUntil([&] { return Seen("Button2_1") || Seen("ButtonConfirm"); });
  Look("question");
  Click(Seen("Button2_1") ? "Button2_1" : "ButtonConfirm");
  RunUntil([&] { return Find<VelMoraRoomCommand>() && VelMoraLogic::IsGameActive(); });
  Look("back");
  EXPECT_EQ(VelMoraLogic::Session()->ShotSession()->totalScore, score);
  AwaitShotSetup();
  Look("back-on-the-mat");
}

TEST_F(Venue, HasRoomsForFriends) {
  Enter("Button_JoinPrivate_Game");
  RunUntil([&] { return !VelMoraLogic::Session()->opponents.empty(); });
  EXPECT_TRUE(VelMoraLogic::IsLocalPlayerHost());
  Look("private");
  Click("ButtonRoomManagement");
  Look("manage");
  Click("remove_" + marlow);
  Look("remove");
  Click("ConfirmButtonRemove");
  RunUntil([&] { return VelMoraLogic::Session()->opponents.empty(); });
  Click("FrontButtonClose");
  Look("alone");
  Click("ButtonMenu");
  Look("menu");
}
