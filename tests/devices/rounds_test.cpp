#include <gmock/gmock.h>

#include "app/start/Bootstrap.h"
#include "core/commands/CommandHook.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "devices/PhigolfConnectCommand.h"
#include "devices/PhigolfConnectPanel.h"
#include "devices/SkyTrakAutoPuttPanel.h"
#include "devices/SkyTrakConnectCommand.h"
#include "devices/SkyTrakSwingDataPanel.h"
#include "devices/StandIn.h"
#include "devices/SwingDeviceSwingPanel.h"
#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "engine/outside/DevicePrograms.h"
#include "engine/outside/SwingSensorClient.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "multiplayer/saved/ResumeMPGamePanel.h"
#include "net/LostLine.h"
#include "net/SignedInTest.h"
#include "net/api/devices/EndSwingDeviceSessionRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/TopOptionsPanel.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/game/GameDeepLinks.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDMenu.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "social/friends/FriendsCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/session/SessionLogic.h"
#include "tournaments/SampleTournaments.h"
#include "tutorial/TutorialDeepLinks.h"
#include "ui/BackKey.h"

namespace {
struct DeviceRounds : LiveMatchTest {
  const std::string pia = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2a72";

  DeviceRounds() { UseRealClock(); }  // as the devices do
  std::string Status() {
    const SwingDeviceSwingPanel* panel = Find<SwingDeviceSwingPanel>();
    const GameObject* label = panel ? panel->gameObject->FindByName("statusLabel") : nullptr;
    return label && label->IsActiveInTree() ? label->Find<Label>()->Text() : "";
  }
  void AwaitStatus(const std::string& text) {
    SCOPED_TRACE(text);
    RunUntil([&] { return Status() == text; });
  }
  // Chooses a device in the options, as a player does.
  void SwitchOn(const std::string& header) {
    GoHome();
    Click("ButtonOptions");
    Click("deviceButton");
    GameObject* tile = nullptr;
    RunUntil([&] {
      for (const auto* label : world.Root()->FindAllInChildren<Label>()) {
        if (label->Text() == header && label->gameObject->FindInParents<OptionSelector>())
          tile = label->gameObject->FindInParents<OptionSelector>()->gameObject;
      }
      return tile != nullptr;
    });
    Photograph("device-options");
    if (tile) UiInput::Click(tile);
    Pass(0.5);
    Click("ButtonBack");
  }
  void TakeUp(StandIn& sensor) {
    DevicePrograms::UseSwingSensor(sensor.Port());
    SwitchOn("Swing sensor");
    RunUntil([&] { return SwingDeviceManager::isDeviceReady() && !Find<PhigolfConnectPanel>(); });
  }
  void StartMatchWith(StandIn& sensor) {
    TakeUp(sensor);
    const auto setup = New<GameSetupRequest>();
    setup->courseId = "LARK";
    setup->holes = "front_9";
    setup->gameType = GameType::StrokePlay;
    setup->swingDeviceType = SwingDeviceType::Phigolf;
    StartAgainst({"Marlow", "Pia"}, setup);
    AwaitStatus("Step up to the ball");
  }
  void LoseInRound(StandIn& device) {
    BeginRound({.holes = "hole_1"});
    AwaitStatus("Swing!");
    device.Type("off");
  }
  void ExpectMenuInFront() {
    auto* hudMenu = Find<HUDMenu>();
    const auto menu = hudMenu->StartRoutine(hudMenu->Open());
    Pass(1);
    EXPECT_TRUE(IsInReach(*Seen("mainMenuButton")));
    PressBack();
    RunUntil([&] { return menu->HasEnded(); });
  }
  void Strike(StandIn& device, const std::string& swing, const std::string& order) {
    AwaitStatus("Swing!");
    Pass(0.5);
    const int strokes = Game().ActivePlayerHoleSession().score;
    server.OrderShot(order);
    const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
    device.Type(swing);
    RunUntil([&] { return !shot; });
    if (!HasFailure() && order != "end=cup") EXPECT_EQ(Game().ActivePlayerHoleSession().score, strokes + 1);
  }
};
}  // namespace

TEST_F(DeviceRounds, RoundWithASwingSensorSurvivesADisconnection) {
  StandIn sensor("sensor");
  DevicePrograms::UseSwingSensor(sensor.Port());
  SwitchOn("Swing sensor");
  Await<PhigolfConnectPanel>();
  Pass(0.5);
  Photograph("device-searching");
  RunUntil([&] { return SwingDeviceManager::isDeviceReady(); });
  RunUntil([&] { return Seen("ButtonReturn") && Seen("Button_JoinTournament") && !Find<PhigolfConnectPanel>(); });
  Pass(1);
  Photograph("device-home");

  BeginRound({.holes = "hole_1"});
  AwaitStatus("Step up to the ball");
  Photograph("device-address");

  // The sensor's button and dial change the aim's direction, but not its distance.
  sensor.Type("press");
  AwaitStatus("Take aim");
  const Vector3 aim = Shot().aimPos, ball = Shot().startPos;
  sensor.Type("turn 40");
  RunUntil([&] { return Shot().aimPos != aim; });
  EXPECT_NEAR(glm::distance(Vector2(Shot().aimPos), Vector2(ball)), glm::distance(Vector2(aim), Vector2(ball)), 0.5);
  sensor.Type("press");

  AwaitStatus("Swing!");
  Photograph("device-swing");
  sensor.Type("miss");
  AwaitStatus("Swing not detected. Try again!");
  Photograph("device-missed");
  AwaitStatus("Swing!");
  EXPECT_EQ(Game().ActivePlayerHoleSession().score, 0);

  // The connection breaks between backswing and ball.
  sensor.Type("swing 150 14");
  RunUntil([&] { return Shot().power > 20; });
  sensor.Type("off");
  Await<PhigolfConnectPanel>();
  RunUntil([&] { return Seen("Button2") != nullptr; });
  EXPECT_TRUE(Reads("your practice round ends")) << "the panel should warn that giving up the sensor ends the round";
  Photograph("device-lost");
  ApplicationEventManager::PressBackKey();
  Pass(1);
  EXPECT_FALSE(Find<InGameMenuCommand>());  // the back key must not open the menu behind the panel
  EXPECT_EQ(Game().ActivePlayerHoleSession().score, 0);
  Click("Button2");
  AwaitText(StringTable::GetString("phigolf.searchingForDevice"));
  AwaitText(StringTable::GetString("phigolf.unableToConnectMessage"));
  sensor.Type("on");  // reconnects without a press
  RunUntil([&] { return !Find<PhigolfConnectPanel>(); });
  Pass(0.2);
  EXPECT_FALSE(Find<HUDCommand>()->IsInputLocked()) << "an interrupted swing should not keep the input locked";
  Strike(sensor, "swing 150 14", "feet=60");

  Strike(sensor, "putt 60", "end=cup");
  Click("Button_Continue");
  Await<ScoreCardCommand>();
  Pass(1);
  Photograph("device-card");
  CloseCard();
  Click("ButtonReturn");
  RunUntil([&] { return Seen("ButtonPlayMenu") != nullptr; });
  EXPECT_EQ(SwingDeviceManager::swingDeviceMode(), SwingDeviceType::None);
}

TEST_F(DeviceRounds, AutoPuttFinishesTheHoleAndRenewsTheSession) {
  StandIn sensor("sensor");
  DevicePrograms::UseSwingSensor(sensor.Port());
  SwitchOn("Swing sensor");
  RunUntil([&] { return Seen("ButtonReturn") && !Find<PhigolfConnectPanel>(); });
  OptionsLogic::Options().phigolfAutoPuttEnabled.Set(true);

  // The server has lost the device's session, and the client starts a new one without a notice.
  Send(New<EndSwingDeviceSessionRequest>(SwingDeviceType::Phigolf));
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->swingDeviceType = SwingDeviceType::Phigolf;
  const auto runner = ExecuteRequestCommand::Create(nullptr, setup);
  runner->Run();
  RunUntil([&] { return !runner->IsRunning(); });
  EXPECT_EQ(runner->result, ExecuteRequestCommand::Result::Success);
  EXPECT_EQ(CallsOf("GameSetup"), 2);

  BeginRound({.holes = "front_9", .gameMode = GameMode::Ranked});
  Strike(sensor, "swing", "feet=20");

  Await<SkyTrakAutoPuttPanel>();
  Pass(0.5);
  Photograph("device-auto-putt");
  server.Fault("operation=AutoPutt&kind=errorCode&value=3126");
  const int sessions = CallsOf("StartSwingDeviceSession");
  Click("ButtonStroke");
  CloseCard();
  RunUntil([&] { return Game().currentHoleIndex == 1; });
  EXPECT_EQ(CallsOf("AutoPutt"), 2);
  EXPECT_EQ(CallsOf("StartSwingDeviceSession"), sessions + 1);
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].score, 3);

  Strike(sensor, "swing", "feet=20");
  Await<SkyTrakAutoPuttPanel>();
  Click("ButtonTryPutt");
  Strike(sensor, "putt 20", "end=cup");
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[1].score, 2);
}

TEST_F(DeviceRounds, AutoPuttIsWithdrawnWhenTheTimeRunsOut) {
  StandIn sensor("sensor");
  TakeUp(sensor);
  OptionsLogic::Options().phigolfAutoPuttEnabled.Set(true);
  BeginRound({.holes = "back_9", .gameMode = GameMode::Ranked, .tournamentId = kBeatTheClock});
  Strike(sensor, "swing", "feet=20");

  RunUntil([&] { return Seen("ButtonStroke") != nullptr; });
  {
    const LostLine none;
    Game().activeShotTimeoutExpirationUtc = SteadyNow();
    RunUntil([&] { return !Seen("ButtonStroke"); });
    Click("ButtonMenu");
    PressBack();
    RunUntil([&] { return HUDCommand::HasScreen(); });
    EXPECT_FALSE(Seen("ButtonStroke"));
  }
  Await<ShowPopupMessagesCommand>();
  Click("ButtonStroke");  // offered again for the next try
  CloseCard();
  RunUntil([&] { return Game().currentHoleIndex == 1; });
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].score, 3);
}

using DeviceSessions = SignedInTest;
TEST_F(DeviceSessions, EndingAnUnknownSessionStartsNoNewSession) {
  auto& session = *ClientSession::Instance().swingDeviceSession;
  session = {FromText<Guid>("3d9a7c10-44b2-4c8e-9b1f-6e2d5a7c8101").value(), SwingDeviceType::Phigolf};
  server.Fault("operation=EndSwingDeviceSession&kind=errorCode&value=3126");
  Finish(EndSwingDeviceSessionCommand::Create(nullptr));
  EXPECT_FALSE(session.id);
  EXPECT_EQ(CallsOf("StartSwingDeviceSession"), 0);
}

TEST_F(DeviceRounds, ConnectingSensorCanBeGivenUp) {
  GoHome();
  SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);
  SwingSensorClient::Instance().onNews.Raise(SwingSensorClient::News::Connecting, {});
  const auto connection = PhigolfConnectCommand::Create(nullptr);
  connection->restartApplication = false;
  connection->Run();
  Click("Button1");
  Finish(connection);
  EXPECT_EQ(SwingDeviceManager::swingDeviceMode(), SwingDeviceType::None);
}

TEST_F(DeviceRounds, MenuWaitsForASensorThatFallsAsleepAgain) {
  StandIn sensor("sensor");
  DevicePrograms::UseSwingSensor(sensor.Port());
  Settings::SetText(PlayerPrefsKey::SwingDevice, NameOf(SwingDeviceType::Phigolf));
  StartClient();
  RunUntil([&] { return Find<PhigolfConnectCommand>() != nullptr; });
  Find<PhigolfConnectCommand>()->onComplete.Add(
      world.Root(), [](BaseCommand*) { CommandHook::onCommand->Raise({"phigolf", "sleep"}); });
  AwaitText(StringTable::GetString("phigolf.deviceSleeping"));
  CommandHook::onCommand->Raise({"phigolf", "wakeup"});
  Await<TopHomeMenuPanel>();
}

TEST_F(DeviceRounds, SavedRoundWaitsWhileTheDeviceIsMissing) {
  StandIn sensor("sensor");
  TakeUp(sensor);
  BeginRound({.holes = "hole_1", .gameMode = GameMode::Ranked});
  Strike(sensor, "swing 150 14", "feet=60");
  const std::string gameId = Game().gameId;

  sensor.Type("off");
  KillClientAndStartAgain();
  DevicePrograms::UseSwingSensor(sensor.Port());
  Click("Button_Resume");
  Await<PhigolfConnectPanel>();
  Click("Button1");
  RunUntil([&] { return Seen("ButtonPlayMenu") != nullptr; });
  EXPECT_FALSE(SessionLogic::InGame()) << "the player should be out of the game, so that links work";

  StartRound({.holes = "hole_1"});  // a round with the swing meter
  EXPECT_NE(Game().gameId, gameId);
  PlayShot("end=cup");
  Click("Button_Continue");
  CloseCard();
  RunUntil([&] { return Seen("ButtonPlayMenu") != nullptr; });

  // Then a match, after which the login session expires.
  const auto match = New<GameSetupRequest>();
  match->courseId = "LARK";
  match->holes = "hole_1";
  match->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow"}, match);
  PlayToEnd("end=cup");
  server.Fault("operation=GetSavedMpGame&kind=expireSession");
  GoOnToHome();

  KillClientAndStartAgain();
  Click("Button_Forfeit");
  Click("ButtonCancel");
  Click("Button_Forfeit");
  RunUntil([&] { return Seen("ButtonConfirm") != nullptr; });
  Photograph("device-forfeit");
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("ButtonPlayMenu") != nullptr; });
}

TEST_F(DeviceRounds, LinkOpensAfterTheDeviceSearchIsCancelled) {
  StandIn sensor("sensor");
  TakeUp(sensor);
  sensor.Type("off");
  KillClient();
  Application::SetLaunchAddress("zuzu://Friends");
  BuildFirstScene();
  DevicePrograms::UseSwingSensor(sensor.Port());
  Await<PhigolfConnectPanel>();
  Click("Button1");
  CloseDialog();
  Await<FriendsCommand>();
}

TEST_F(DeviceRounds, MatchIsForfeitedOnlyAfterConfirmation) {
  StandIn sensor("sensor");
  StartMatchWith(sensor);
  const std::string gameId = Game().gameId;

  sensor.Type("off");
  KillClientAndStartAgain();
  DevicePrograms::UseSwingSensor(sensor.Port());
  Await<PhigolfConnectPanel>();
  Pass(0.5);
  Photograph("device-match-searching");
  Click("Button1");
  RunUntil([&] { return Seen("ButtonCancel") != nullptr; });
  Pass(0.5);
  Photograph("device-match-forfeit");
  Click("ButtonCancel");
  RunUntil([&] { return Seen("Button2") != nullptr; });
  sensor.Type("on");
  Await<CheckSwingDeviceSessionCommand>();
  CommandHook::onCommand->Raise({"phigolf", "notfound"});  // lost again before the match goes on
  AwaitStatus("Swing!");
  EXPECT_EQ(Game().gameId, gameId);

  // The connection is lost during the player's turn, whose timeout goes on.
  sensor.Type("off");
  AwaitText(StringTable::GetString("device.matchGoesOn"));
  RunUntil([&] { return Seen("Button2") != nullptr; });
  Pass(0.5);
  Photograph("device-match-lost");
  Pass(8);  // While it goes on searching, the buttons stay where they are.
  EXPECT_TRUE(Seen("Button2"));
  sensor.Type("on");
  AwaitStatus("Swing!");

  sensor.Type("off");
  KillClientAndStartAgain();
  DevicePrograms::UseSwingSensor(sensor.Port());
  Await<PhigolfConnectPanel>();
  Click("Button1");
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("ButtonPlayMenu") != nullptr; });
  EXPECT_FALSE(SessionLogic::InGame());
  EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive())
      << "the client should have left the match on the server";
}

// The server waits for at most 90 seconds.
TEST_F(DeviceRounds, ReturningTooLateToAMatchShowsAMessage) {
  StandIn sensor("sensor");
  StartMatchWith(sensor);

  sensor.Type("off");
  KillClientAndStartAgain();
  DevicePrograms::UseSwingSensor(sensor.Port());
  Await<PhigolfConnectPanel>();
  server.LetTimePass(95);
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return Seen("Button2") != nullptr; });
  sensor.Type("on");
  AwaitText("You were away for too long");
  Photograph("device-match-too-late");
  Await<ResumeMPGamePanel>();
  PressBack();
  RunUntil([&] { return Seen("ButtonReturn") != nullptr; });
}

// Developers can simulate a device in the console.
TEST_F(DeviceRounds, CanBeSimulated) {
  SwingDeviceManager::SimulateConnection(true);
  SwitchOn("Swing sensor");
  Await<PhigolfConnectPanel>();
  RunUntil([&] { return Seen("ButtonReturn") && !Find<PhigolfConnectPanel>(); });
  BeginRound({.holes = "hole_1", .gameMode = GameMode::Ranked});
  AwaitStatus("Step up to the ball");
  server.OrderShot("end=cup");
  SwingDeviceManager::SimulateSwing({.totalSpeedMPH = 150, .vertAngle = 14});
  Click("Button_Continue");
  Await<ScoreCardCommand>();
}

// The monitor is only offered while its program runs.
TEST_F(DeviceRounds, LaunchMonitorShowsItsMeasurements) {
  StandIn monitor("monitor");
  DevicePrograms::UseLaunchMonitor(monitor.Port());
  monitor.Type("busy");  // connected to another phone
  SwitchOn("Launch monitor");
  AwaitText(StringTable::GetString("skytrak.unableToConnectMessage"));
  const Ref<ErrorDialogPanel> question(Find<ErrorDialogPanel>());
  const double askedAt = Clock::RealTime();
  RunUntil([&] { return !question || Clock::RealTime() > askedAt + 5; });
  EXPECT_TRUE(question) << "the dialog should stay open while the monitor is busy";
  monitor.Type("free");
  Click("Button2_1");
  RunUntil([&] { return Seen("ButtonReturn") && SwingDeviceManager::isDeviceReady(); });
  BeginRound({.holes = "hole_1"});
  AwaitStatus("Swing!");
  RunUntil([&] { return Seen("armedLogo") != nullptr; });
  Pass(6);  // The message has faded.
  Photograph("monitor-swing");
  monitor.Type("miss");
  AwaitStatus("Swing not detected. Try again!");
  Strike(monitor, "swing 150 14 -3", "feet=20");
  Click("ButtonTryPutt");
  AwaitStatus("Swing!");
  Photograph("monitor-figures");
  const auto text = [&](const char* name) { return Seen(name)->Find<Label>()->Text(); };
  EXPECT_EQ(text("ballSpeed"), "150");
  EXPECT_EQ(text("horAngle"), "<3");
  EXPECT_EQ(text("distanceUnitLabel"), StringTable::GetString("unit.YDS.longName"))
      << "the unit should be yards, whatever club is next";
  for (const char* mode : {"Normal", "Putt and chip"}) {
    Click("buttonToggleMode");
    AwaitText(mode);
  }
  EXPECT_EQ(Shot().swingType, SwingType::Putt) << "the stroke should be a putt on the green";
  monitor.Type("lose");
  RunUntil([&] { return !SwingDeviceManager::isDeviceReady(); });
  Pass(0.5);
  ApplicationEventManager::PressBackKey();
  RunUntil([&] { return SwingDeviceManager::isDeviceReady(); });

  // The connection is lost while the monitor measures.
  AwaitStatus("Swing!");
  Pass(0.5);
  monitor.Type("swing 150 14");
  RunUntil([&] { return Clock::TargetFrameRate() < 60; });
  EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked());
  monitor.Type("lose");
  RunUntil([&] { return !SwingDeviceManager::isDeviceReady(); });
  Pass(0.3);
  EXPECT_TRUE(Reads("your practice round ends"));
  Photograph("monitor-lost-measuring");
  EXPECT_EQ(Clock::TargetFrameRate(), 60);
  RunUntil([&] { return SwingDeviceManager::isDeviceReady(); });
  Pass(0.5);
  EXPECT_FALSE(Find<HUDCommand>()->IsInputLocked());
  Strike(monitor, "putt 20", "end=cup");
  Click("Button_Continue");
  Await<ScoreCardCommand>();
  Pass(1);
  Photograph("monitor-card");
  const auto area = [&](const char* name) {
    const GameObject* object = Seen(name);
    const auto corners = object->Find<Widget>()->WorldCorners();
    const UiCamera* camera = UiCamera::FindForLayer(object->layer);
    return Rect{Vector2(camera->WorldToScreen(corners[0])), Vector2(camera->WorldToScreen(corners[2]))};
  };
  for (const char* other : {"statsToggle", "courseLogo", "continueButton"}) {
    EXPECT_TRUE(area("backgroundBanner").Common(area(other)).IsEmpty()) << "the banner should not cover " << other;
  }
}

TEST_F(DeviceRounds, LaunchMonitorMatchContinuesAfterReconnecting) {
  StandIn monitor("monitor");
  DevicePrograms::UseLaunchMonitor(monitor.Port());
  SwitchOn("Launch monitor");
  RunUntil([&] { return Seen("ButtonReturn") && SwingDeviceManager::isDeviceReady(); });
  Click("ButtonPlay");
  Click("PlayFriends");
  Click("PlayerButton_" + pia);
  Click("ButtonSendInvite");
  Click("Button3Hole");
  AwaitStatus("Swing!");

  // The monitor is switched off and on again during a turn.
  monitor.Type("off");
  AwaitText(StringTable::GetString("skytrak.unableToConnectMessage"));
  Pass(0.5);
  EXPECT_TRUE(Reads(StringTable::GetString("device.matchGoesOn")));
  Photograph("monitor-match-lost");
  Pass(8);
  monitor.Type("on");
  AwaitStatus("Swing!");

  // If the turn is lost before that, the question closes, and returns with the next turn.
  monitor.Type("off");
  AwaitText(StringTable::GetString("skytrak.unableToConnectMessage"));
  server.LetTimePass(60);
  RunUntil([&] { return !Find<ErrorDialogPanel>(); });
  Pass(1);
  Photograph("monitor-match-turn-lost");
  AwaitText(StringTable::GetString("skytrak.unableToConnectMessage"));
  monitor.Type("on");
  Strike(monitor, "swing 150 14", "feet=20");
  Pass(1);
  Photograph("monitor-match");
}

// The connection is lost just when the player opens the menu.
TEST_F(DeviceRounds, MenuLiesInFrontOfTheSearchForTheMonitor) {
  StandIn monitor("monitor");
  DevicePrograms::UseLaunchMonitor(monitor.Port());
  SwitchOn("Launch monitor");
  RunUntil([&] { return Seen("ButtonReturn") && SwingDeviceManager::isDeviceReady(); });
  LoseInRound(monitor);
  Await<SkyTrakConnectCommand>();
  ExpectMenuInFront();
  const std::string question = StringTable::GetString("skytrak.unableToConnectMessage");
  AwaitText(question);
  ExpectMenuInFront();
  EXPECT_TRUE(Reads(question)) << "the menu's back key shouldn't answer the question";
  monitor.Type("on");
  AwaitStatus("Swing!");
}
TEST_F(DeviceRounds, MenuLiesInFrontOfTheSearchForTheSensor) {
  StandIn sensor("sensor");
  TakeUp(sensor);
  LoseInRound(sensor);
  Await<PhigolfConnectCommand>();
  ExpectMenuInFront();
  sensor.Type("on");
  AwaitStatus("Swing!");
}

TEST_F(DeviceRounds, GivingUpTheSensorRestartsTheClientAfterTheTurn) {
  StandIn sensor("sensor");
  StartMatchWith(sensor);

  sensor.Type("off");
  RunUntil([&] { return Seen("Button2") != nullptr; });
  Click("Button1");
  AwaitText(StringTable::GetString("phigolf.discoverfail"));
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  server.LetTimePass(630);
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return !shot; });
  CloseDialog();
  RunUntil([&] { return !SessionLogic::InGame(); });
}

TEST_F(DeviceRounds, SwingMeterTrainingIsNotOffered) {
  StandIn sensor("sensor");
  TakeUp(sensor);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<SinglePlayerCourseSelectionDeepLink>());
  RunUntil([&] { return Seen("Button_Putting") != nullptr; });
  EXPECT_FALSE(Seen("ButtonTraining"));
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<PlayFTEDeepLink>());
  AwaitText(StringTable::GetString("device.noTraining"));
}
