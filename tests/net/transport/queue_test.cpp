#include <gmock/gmock.h>

#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/OnlineTest.h"
#include "net/api/session/AddFirebaseTokenRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/QueuingPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "net/transport/game/RequestParameters.h"
#include "net/transport/game/SavedGameMatch.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

using testing::ElementsAre;
using testing::IsEmpty;
using Notification = RavorerRequestQueueCommand::Notification;
using State = Request::State;

namespace {
class RequestQueue : public OnlineTest {
 protected:
  RequestQueue() {
    SignIn();
    ClientSession::Instance().isLoggedIn = true;
    ClientSession::Instance().userId = "Robin";
    RavorerRequestQueueCommand::Init();
    queue().onNotification.Add(world.Root(), [this](Notification what) { notifications.push_back(what); });
  }
  static RavorerRequestQueueCommand& queue() { return RavorerRequestQueueCommand::Instance(); }

  Ref<AddFirebaseTokenRequest> Sent(const std::string& token = "t") {
    const auto request = New<AddFirebaseTokenRequest>(token);
    request->onComplete.Add(world.Root(), [this, token](Request*) { completed.push_back(token); });
    Send(request);
    return request;
  }
  void HavePlayer() { ClientSession::Instance().activePlayer = std::make_shared<Player>(); }
  void ComeBackAfter(double minutes) {
    Application::SetPaused(true);
    Clock::Advance(minutes * 60);
    Application::SetPaused(false);
  }
  ErrorDialogCommand* FindDialog() { return BaseCommand::FindCommand<ErrorDialogCommand>(BaseCommand::Root()); }

  std::vector<Notification> notifications;
  std::vector<std::string> completed;
};
}  // namespace

TEST_F(RequestQueue, SendsRequestsInOrder) {
  server.Fault("operation=AddFirebaseToken&kind=delay&value=50");
  std::vector<Ref<::Run>> runs;
  for (const char* token : {"a", "b", "c"}) {
    const auto request = New<AddFirebaseTokenRequest>(token);
    request->onComplete.Add(world.Root(), [this, token](Request*) { completed.push_back(token); });
    runs.push_back(queue().StartRoutine(RequestHandler::Execute(request)));
  }
  RunUntil([&] { return completed.size() == 3; });
  EXPECT_THAT(completed, ElementsAre("a", "b", "c"));
  EXPECT_THAT(notifications, IsEmpty());
}

TEST_F(RequestQueue, RenewsAnExpiredSessionAndSendsTheRequestAgain) {
  const auto oldSession = RavorerRequestHandler::Instance().sessionId;
  server.Fault("operation=AddFirebaseToken&kind=expireSession");
  const auto request = Sent();
  EXPECT_EQ(request->state, State::Ok) << request->debugMessage;
  EXPECT_NE(RavorerRequestHandler::Instance().sessionId, oldSession);
  EXPECT_EQ(ClientSession::Instance().sessionId, RavorerRequestHandler::Instance().sessionId);
  EXPECT_THAT(completed, ElementsAre("t"));
  EXPECT_THAT(notifications, ElementsAre(Notification::SessionExpired, Notification::BeginSessionRecovery,
                                         Notification::EndSessionRecovery));
  EXPECT_EQ(CallsOf("AutoLogin"), 1);
  EXPECT_EQ(CallsOf("AddFirebaseToken"), 2);
}

TEST_F(RequestQueue, RetriesAFailedAutoLogin) {
  server.Fault("operation=AddFirebaseToken&kind=expireSession");
  server.Fault("operation=AutoLogin&kind=status&value=503");
  EXPECT_EQ(Sent()->state, State::Ok);
  EXPECT_EQ(CallsOf("AutoLogin"), 2);
  EXPECT_FALSE(FindDialog());
}

TEST_F(RequestQueue, DropsALostPlaceInAGameAndTellsWhy) {
  for (const auto& [error, what] :
       {std::pair(113, Notification::ActorSessionExpired), std::pair(133, Notification::ActorSessionKicked)}) {
    notifications.clear();
    RavorerRequestHandler::Instance().actorSessionId = "game";
    server.Fault("operation=AddFirebaseToken&kind=errorCode&value=" + std::to_string(error));
    EXPECT_EQ(Sent()->errorCode, error);
    EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
    EXPECT_THAT(notifications, ElementsAre(what));
  }
}

TEST_F(RequestQueue, FollowsTheServerToAnotherNode) {
  server.Fault("operation=AddFirebaseToken&kind=errorCode&value=129&times=2");
  const auto request = Sent();
  EXPECT_EQ(request->state, State::Ok);
  EXPECT_EQ(CallsOf("AddFirebaseToken"), 3);

  const std::string host = RavorerRequestHandler::Instance().hostname;
  server.NextReply("AddFirebaseToken", R"(<response Node="evil.example/x?" ERR="0"/>)");
  EXPECT_EQ(Sent()->state, State::Ok);
  EXPECT_EQ(RavorerRequestHandler::Instance().hostname, host) << "a reply can't send the session elsewhere";
  server.NextReply("AddFirebaseToken", R"(<response Node="alpha" ERR="0"/>)");
  Sent();
  EXPECT_TRUE(RavorerRequestHandler::Instance().hostname.starts_with("alpha."));
}

TEST_F(RequestQueue, SurvivesABadConnection) {
  using enum Request::TransportError;
  for (const auto& [mishap, error] : {std::pair("damage", InvalidChecksum),
                                      {"short", IncompleteResponse},
                                      {"drop", LocalError},
                                      {"offline", LocalError}}) {
    SCOPED_TRACE(mishap);
    server.Post(server.Http() + "/control/clear", "");
    server.Fault(std::string("operation=AddFirebaseToken&times=1&kind=") + mishap);
    const auto request = Sent();
    EXPECT_EQ(request->state, State::Failed);
    EXPECT_EQ(request->transportError, error);
    server.Fault("kind=offline&value=0");
    EXPECT_EQ(Sent()->state, State::Ok) << "the next request should succeed";
  }
  server.Fault("operation=AddFirebaseToken&kind=delay&value=300");
  EXPECT_EQ(Sent()->state, State::Ok) << "a late reply should be accepted";
  EXPECT_THAT(notifications, IsEmpty()) << "the session should not be renewed";
}

TEST_F(RequestQueue, ChecksSessionAndGameWhenTheClientComesBack) {
  HavePlayer();
  ComeBackAfter(10);
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_THAT(notifications, ElementsAre(Notification::BeginSessionRecovery, Notification::BeginClientUpdate,
                                         Notification::EndClientUpdate, Notification::EndSessionRecovery));
  EXPECT_EQ(CallsOf("GetEvents"), 1);
  EXPECT_EQ(CallsOf("GetProfile"), 1);
  EXPECT_EQ(CallsOf("EnqueueClient"), 1) << "a short absence should not need a new admission";
  EXPECT_EQ(ClientSession::Instance().activePlayer->username, "Robin");
}

TEST_F(RequestQueue, FailedSessionCheckIsRepeatedWithoutADialog) {
  HavePlayer();
  for (const char* mishap : {"operation=GetEvents&kind=status&value=503", "operation=GetProfile&kind=drop",
                             "operation=GetProfile&kind=reply"}) {
    SCOPED_TRACE(mishap);
    notifications.clear();
    server.Post(server.Http() + "/control/clear", "");
    server.Fault(mishap, "<html>Sign in to this network</html>");
    ComeBackAfter(1);
    RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
    const auto count = notifications.size();
    EXPECT_FALSE(FindDialog());
    const int checks = CallsOf("GetProfile");
    Sent();
    RunUntil([&] { return CallsOf("GetProfile") > checks; });
    Sent();
    EXPECT_EQ(notifications.size(), count);
    EXPECT_FALSE(FindDialog());
  }
}

// The timeout is for the server's replies, not for a player who reads a dialog or waits for admission.
TEST_F(RequestQueue, SessionCheckDoesNotTimeOutDuringDialogsOrQueueing) {
  HavePlayer();
  server.Fault("operation=GetProfile&kind=errorCode&value=1");
  ComeBackAfter(1);
  RunUntil([&] { return FindDialog() != nullptr; });
  for (int second = 0; second < 20; ++second) world.Step(1);
  ASSERT_TRUE(FindDialog());
  GameObject* const tryAgain = world.Root()->FindByName("Button2_1");
  PointerEvents::Of(tryAgain)->onClick.Raise(tryAgain);
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_FALSE(FindDialog());
  EXPECT_EQ(ClientSession::Instance().activePlayer->username, "Robin");

  server.NextReply("EnqueueClient", R"(<response ERR="0" Pos="5" NumInQueue="9"/>)");
  notifications.clear();
  const int admissions = CallsOf("EnqueueClient");
  ComeBackAfter(20);
  RunUntil([&] { return world.Root()->FindInChildren<QueuingPanel>() != nullptr; });
  for (int second = 0; second < 62; ++second) world.Step(1);
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_EQ(CallsOf("EnqueueClient"), admissions + 2);
}

TEST_F(RequestQueue, ReloadsTheProfileWhenItsSavedGameIsMissing) {
  HavePlayer();
  server.NextReply("GetProfile", R"(<response ERR="0" UserId="Robin" HasSavedGame="1"/>)");
  server.Fault("operation=GetSavedGame&kind=errorCode&value=1078");
  ComeBackAfter(1);
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_EQ(CallsOf("GetProfile"), 2);
}

TEST_F(RequestQueue, AsksForARestartWhenAnotherGameIsSaved) {
  HavePlayer();
  const auto comeBack = [&] {
    server.NextReply("GetProfile", R"(<response ERR="0" UserId="Robin" HasSavedGame="1"/>)");
    server.NextReply("GetSavedGame", R"(<response ERR="0"><Game Id="other" CourseId="LARK"/></response>)");
    ComeBackAfter(1);
  };
  comeBack();
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_FALSE(FindDialog()) << "no restart should be needed in the menu";

  ClientSession::Instance().activeGameSession = std::make_shared<GameSession>();
  ClientSession::Instance().gameEndResultObtained = true;
  notifications.clear();
  comeBack();
  RunUntil([&] { return !notifications.empty() && notifications.back() == Notification::EndSessionRecovery; });
  EXPECT_FALSE(FindDialog()) << "no restart should be needed after a finished match";

  ClientSession::Instance().gameEndResultObtained = false;
  comeBack();
  RunUntil([&] { return FindDialog() != nullptr; });
  queue().Reset();
  world.Step();
  EXPECT_FALSE(FindDialog());
  EXPECT_EQ(Sent()->state, State::Ok);
}

TEST_F(RequestQueue, AsksForARestartOnlyIfTheSavedMatchIsResumable) {
  HavePlayer();
  for (const std::string isResumable : {"0", "1"}) {
    server.NextReply("GetProfile", R"(<response ERR="0" UserId="Robin" HasSavedMpGame="1"/>)");
    server.NextReply("GetSavedMpGame", R"(<response ERR="0"><Game Id="match" CourseId="LARK" IsResumable=")" +
                                           isResumable + R"("/></response>)");
    notifications.clear();
    ComeBackAfter(1);
    RunUntil([&] {
      return FindDialog() || (!notifications.empty() && notifications.back() == Notification::EndSessionRecovery);
    });
    EXPECT_EQ(FindDialog() != nullptr, isResumable == "1");
  }
}

TEST_F(RequestQueue, GoesOnAfterARequestThatCannotBeWritten) {
  struct Broken final : GameServerRequest<> {
    Broken() : GameServerRequest("AddFirebaseToken") {}
    void AddRequestParameters(RequestParameters&) const override { throw std::invalid_argument("no token"); }
  };
  const auto broken = New<Broken>();
  Send(broken);
  EXPECT_EQ(broken->state, State::Failed);
  EXPECT_EQ(Sent()->state, State::Ok);
}

TEST_F(RequestQueue, StopsAskingAServerThatForgetsEverySession) {
  server.Fault("operation=AddFirebaseToken&kind=errorCode&value=107&times=0");
  const auto request = New<AddFirebaseTokenRequest>("t");
  queue().StartRoutine(RequestHandler::Execute(request));
  RunUntil([&] { return FindDialog() != nullptr; });
  EXPECT_EQ(CallsOf("AddFirebaseToken"), 4);
  EXPECT_EQ(CallsOf("AutoLogin"), 3);
}

TEST_F(RequestQueue, ForgetsItsRequestsWhenReset) {
  server.Fault("operation=AddFirebaseToken&kind=hold");
  const auto first = New<AddFirebaseTokenRequest>("a"), second = New<AddFirebaseTokenRequest>("b");
  const auto one = queue().StartRoutine(RequestHandler::Execute(first));
  const auto two = queue().StartRoutine(RequestHandler::Execute(second));
  RunUntil([&] { return CallsOf("AddFirebaseToken") == 1; });
  queue().Reset();
  RunUntil([&] { return one->HasEnded() && two->HasEnded(); });
  EXPECT_EQ(first->state, State::Canceled);
  EXPECT_EQ(second->state, State::Canceled);
  server.Post(server.Http() + "/control/release", "");
  EXPECT_THAT(notifications, ElementsAre(Notification::BeginSessionRecovery, Notification::EndSessionRecovery));
  EXPECT_EQ(Sent()->state, State::Ok) << "requests after the reset should succeed";
}

TEST_F(RequestQueue, CancelsRequestsWhileTheClientRestarts) {
  queue().gameObject->Destroy();
  for (const char* moment : {"while it ends", "before there is another one"}) {
    SCOPED_TRACE(moment);
    const auto request = New<AddFirebaseTokenRequest>("t");
    const auto asking = RavorerRequestHandler::Instance().StartRoutine(RequestHandler::Execute(request));
    EXPECT_FALSE(asking->HasEnded()) << "the request should not be cancelled before the next frame";
    world.Step();
    EXPECT_TRUE(asking->HasEnded());
    EXPECT_EQ(request->state, State::Canceled);
  }
}

TEST(SavedGameMatch, ComparesWhatWasPlayed) {
  GameSession session;
  session.SetGameMode(GameMode::Ranked);
  session.SetCourseMode(CourseMode::Back);
  session.gameType = GameType::StrokePlay;
  session.courseId = "LARK";
  session.currentHoleIndex = 2;
  session.activePlayerGameSession = std::make_shared<PlayerGameSession>();
  session.activePlayerGameSession->holeSessions.resize(9);
  session.activePlayerGameSession->holeSessions[2].isComplete = true;
  session.activePlayerGameSession->totalScore = 12;

  SavedGame saved;
  saved.gameMode = GameMode::Ranked;
  saved.type = GameType::StrokePlay;
  saved.courseId = "LARK";
  saved.numOfHoles = "back_9";
  saved.holeNumber = 13;
  saved.score = 12;
  EXPECT_TRUE(IsSameGame(session, saved));
  const auto takenBack = std::make_shared<ShotResult>();
  takenBack->isMulligan = true;
  session.activePlayerGameSession->holeSessions[2].shotResults.push_back(takenBack);
  EXPECT_TRUE(IsSameGame(session, saved)) << "a mulligan should not change the score of a completed hole";
  saved.score = 13;
  EXPECT_FALSE(IsSameGame(session, saved));

  session.SetCourseMode(CourseMode::Hole);
  session.currentHoleIndex = 0;
  session.holeSessions = {std::make_shared<HoleSession>()};
  session.holeSessions[0]->holeNumber = 3;
  saved.score = 12;
  saved.holeNumber = 1;
  for (const auto& [holes, isSame] :
       {std::pair("hole_1", true), std::pair("hole_3", true), std::pair("hole_4", false)}) {
    saved.numOfHoles = holes;
    EXPECT_EQ(IsSameGame(session, saved), isSame) << holes;
  }

  SavedMultiplayerGame multiplayer;
  session.gameId = "G7";
  multiplayer.gameName = "jex://a=b_G7";
  EXPECT_TRUE(IsSameMultiplayerGame(session, multiplayer)) << "the name decides";
  multiplayer.gameName = "jex://a=b_G8";
  EXPECT_FALSE(IsSameMultiplayerGame(session, multiplayer));
}
