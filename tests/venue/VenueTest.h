#pragma once
#include "engine/ui/scrolling/CenterOnChild.h"
#include "menu/TopMainMenuCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/RoundTest.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/entry/VelMoraEntryPanels.h"
#include "venue/room/VelMoraRoomCommand.h"

struct Venue : RoundTest {
  using GameState = VelmoraGameSession::GameState;
  const std::string robin = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01";
  const std::string marlow = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03";
  const std::string alex = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07";

  void OpenEntrance() {
    GoHome();
    Click("ButtonPlayMenu");
    RunUntil([&] { return Seen("PlayVelMora") != nullptr; });
    if (HasFailure()) return;
    Find<CenterOnChild>()->CenterOn(Seen("PlayVelMora"));
    Click("PlayVelMora");
    RunUntil([&] { return Seen("VelMoraMode1_Button") != nullptr; });
    Pass(1);
    while (!HasFailure() && Find<FTEVelMoraPanel>()) {
      Look("guide");
      Click("ButtonContinue");
      Pass(0.5);
    }
  }
  void EnterOpenRoom() {
    OpenEntrance();
    Click("VelMoraMode1_Button");
    Click("Button_JoinOpen_Game");
    Await<VelMoraRoomCommand>();
  }
  void EnterPrivateRoom(const std::string& guest) {
    OpenEntrance();
    Click("VelMoraMode1_Button");
    Click("Button_JoinPrivate_Game");
    Click("PlayerButton_" + guest);
    Click("ButtonSendInvite");
    Await<VelMoraRoomCommand>();
  }
  void AwaitState(GameState state) {
    RunUntil([&] { return VelMoraLogic::Session() && VelMoraLogic::Session()->state == state; });
  }
  // Ends the countdown, the game or its results. A player who only waited would count as away.
  void EndPhase() { server.Post(server.Http() + "/control/contest?name=VelMora", ""); }
  void StartGame() {
    // The results may just have closed by themselves.
    const auto news = world.Root()->Add<Component>()->StartRoutine(PollGameServerEventsCommand::Fetch());
    RunUntil([&] { return news->HasEnded(); });
    if (VelMoraLogic::Session()->state == GameState::Complete) EndPhase();
    AwaitState(GameState::Pending);
    EndPhase();
    AwaitState(GameState::Active);
  }
  // Compares the client's scores of all players with the server's.
  void ExpectServersScores() {
    AwaitState(GameState::Complete);
    if (HasFailure()) return;
    for (const auto& row : VelMoraLogic::Session()->velMoraGameEndResult->results) {
      int sum = 0;
      for (const auto& shot : VelMoraLogic::Session()->GetShotSession(row.userId)->shotResults) {
        sum += shot.scoreResult.score;
      }
      EXPECT_EQ(std::to_string(sum), row.score);
    }
  }
  void Look(const std::string& name, double after = 1) {
    Pass(after);
    Photograph("venue-" + name);
  }
};
