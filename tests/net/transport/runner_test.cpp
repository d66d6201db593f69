#include <gmock/gmock.h>

#include "core/events/KeysOff.h"
#include "data/MultiLoader.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/LostLine.h"
#include "net/OnlineTest.h"
#include "net/api/account/CustomImagesAllowedRequest.h"
#include "net/api/account/GetAuthTokenRequest.h"
#include "net/api/clubs/GiftCCLeaderboardCreditsRequest.h"
#include "net/api/clubs/QuitCountryClubRequest.h"
#include "net/api/players/GetBlockedPlayersRequest.h"
#include "net/api/session/EnqueueClientRequest.h"
#include "net/api/session/GetSharedFlagsRequest.h"
#include "net/errors/ConnectionLostPanel.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "net/transport/store/ApiError.h"
#include "ui/dialogs/ProgressPanel.h"

using State = Request::State;
using Result = ExecuteRequestCommand::Result;

namespace {
class RequestRunner : public OnlineTest {
 protected:
  Ref<ExecuteRequestCommand> Run(const Ref<Request>& request) {
    const auto runner = ExecuteRequestCommand::Create(nullptr, request, "Looking");
    runner->showFailureMessage = false;
    runner->Run();
    return runner;
  }
  Result ResultOf(const Ref<ExecuteRequestCommand>& runner) {
    RunUntil([&] { return !runner->Wait().KeepWaiting(); });
    return runner->result;
  }
  void Pass(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.1) world.Step(0.1);
  }
  static void Click(const char* name) {
    const Ref<Button> button(FindButton(name));
    button->onClick.Raise(button->gameObject);
    PointerEvents::Of(button->gameObject)->onClick.Raise(button->gameObject);
  }
  static Button* FindButton(const char* name) {
    GameObject* found = World::Now().Root()->FindByName(name);
    return found && !found->IsMarked() ? found->Find<Button>() : nullptr;
  }
};

const char* method = "GetBlockedPlayers";
}  // namespace

TEST_F(RequestRunner, RepeatsWhatWasDamagedOnTheWay) {
  // Creates the panel in advance, because the retries of a request end after a short time.
  ResultOf(Run(New<GetBlockedPlayersRequest>(1)));
  for (const char* mishap : {"damage", "short", "drop"}) {
    SCOPED_TRACE(mishap);
    server.Post(server.Http() + "/control/clear", "");
    server.Fault(std::string("operation=") + method + "&times=3&kind=" + mishap);
    EXPECT_EQ(ResultOf(Run(New<GetBlockedPlayersRequest>(1))), Result::Success);
    EXPECT_EQ(CallsOf(method), 4);
  }
}

TEST_F(RequestRunner, DoesNotRetryPurchases) {
  server.Fault(std::string("kind=damage&operation=") + method);
  const auto purchase = New<GetBlockedPlayersRequest>(1);
  purchase->isRepeatable = false;
  EXPECT_EQ(ResultOf(Run(purchase)), Result::Failed);
  EXPECT_EQ(purchase->transportError, Request::TransportError::InvalidChecksum);
  EXPECT_EQ(CallsOf(method), 1);
}

TEST_F(RequestRunner, OffersNoRetryForAnUnansweredPurchase) {
  const auto purchase = New<GetBlockedPlayersRequest>(1);
  purchase->isRepeatable = false;
  server.Fault(std::string("kind=drop&operation=") + method);
  const auto runner = ExecuteRequestCommand::Create(nullptr, purchase);
  runner->Run();
  RunUntil([] { return FindButton("Button1") && FindButton("Button1")->gameObject->IsActiveInTree(); });
  Click("Button1");  // the only one
  EXPECT_EQ(ResultOf(runner), Result::Failed);
  EXPECT_EQ(CallsOf(method), 1);
}

TEST_F(RequestRunner, SendsAnUnsentPurchaseOnceTheConnectionReturns) {
  const auto purchase = New<GetBlockedPlayersRequest>(1);
  purchase->isRepeatable = false;
  std::optional<LostLine> cut(std::in_place);
  const auto runner = ExecuteRequestCommand::Create(nullptr, purchase);
  runner->Run();
  RunUntil([] { return FindButton("ButtonRetry") || FindButton("Button1"); });
  ASSERT_FALSE(FindButton("Button1")) << "a purchase that was never sent should offer a retry";
  EXPECT_FALSE(IsUnanswered(*purchase));
  cut.reset();
  Click("ButtonRetry");
  EXPECT_EQ(ResultOf(runner), Result::Success);
  EXPECT_EQ(CallsOf(method), 1);
}

TEST_F(RequestRunner, TellsFailuresApart) {
  const auto failure = [&](const std::string& mishap) {
    server.Fault("operation=" + std::string(method) + "&times=1&" + mishap);
    const auto request = New<GetBlockedPlayersRequest>(1);
    Send(request);
    return request->transportError;
  };
  using enum Request::TransportError;
  EXPECT_EQ(failure("kind=status&value=503"), RemoteError);
  EXPECT_EQ(failure("kind=damage"), InvalidChecksum);
  EXPECT_EQ(failure("kind=short"), IncompleteResponse);
  EXPECT_EQ(failure("kind=drop"), LocalError);
  const LostLine cut;
  EXPECT_EQ(failure("kind=drop"), NoNetwork);
}

TEST_F(RequestRunner, ShowsOneConnectionDialogForAllRequests) {
  std::optional<LostLine> cut(std::in_place);
  std::vector<Ref<GetBlockedPlayersRequest>> requests;
  std::vector<Ref<ExecuteRequestCommand>> runners;
  for (int i = 0; i < 2; ++i) {
    requests.push_back(New<GetBlockedPlayersRequest>(i));
    runners.push_back(ExecuteRequestCommand::Create(nullptr, requests.back()));
    runners.back()->Run();
  }
  const auto hasFailed = [](const auto& request) { return request->state == Request::State::Failed; };
  RunUntil([&] { return FindButton("ButtonRetry") && std::ranges::all_of(requests, hasFailed); });
  for (int i = 0; i < 20; ++i) world.Step();
  EXPECT_EQ(World::Now().Root()->FindAllInChildren<ConnectionLostPanel>().size(), 1u);

  cut.reset();
  Click("ButtonRetry");
  for (const auto& runner : runners) EXPECT_EQ(ResultOf(runner), Result::Success);
  world.Step();
  EXPECT_FALSE(FindButton("ButtonRetry"));
}

// The device has a connection, and the player needn't wait for a server that is out of reach.
TEST_F(RequestRunner, PlayerCanCancelWhenOneServerIsUnreachable) {
  Admit();
  const auto& config = EnvironmentConfig::Instance();
  const auto leave = [&](const std::string& address, const Ref<Request>& request) {
    SCOPED_TRACE(address);
    const LostLine cut(address);
    const auto runner = ExecuteRequestCommand::Create(nullptr, request);
    runner->Run();
    RunUntil([] { return FindButton("ButtonRetry") || FindButton("Button2_2"); });
    ASSERT_TRUE(FindButton("Button2_2")) << "an unreachable server should not be reported as a lost network";
    RunUntil([] { return FindButton("Button2_2")->gameObject->IsActiveInTree(); });
    Click("Button2_2");
    EXPECT_EQ(ResultOf(runner), Result::Failed);
    RunUntil([] { return !FindButton("Button2_2"); });
  };
  leave("https://" + config.zuzuApi.hostname + "/" + config.GetVersionNumber(), New<CustomImagesAllowedRequest>());
  const auto flags = New<GetSharedFlagsRequest>();
  flags->executionMode = RavorerRequest::ExecutionMode::Immediate;
  leave("http://" + RavorerRequestHandler::Instance().hostname + config.gameServer.gameServerPath, flags);
}

TEST_F(RequestRunner, LetsThePlayerCancel) {
  server.Fault(std::string("kind=hold&operation=") + method);
  const auto request = New<GetBlockedPlayersRequest>(1);
  const auto runner = Run(request);
  RunUntil([] { return FindButton("ButtonCancel") && FindButton("ButtonCancel")->gameObject->IsActiveInTree(); });
  Click("ButtonCancel");
  EXPECT_EQ(ResultOf(runner), Result::Canceled);
  EXPECT_EQ(request->state, State::Canceled);
  server.Post(server.Http() + "/control/release", "");
  world.Step();
  EXPECT_FALSE(FindButton("ButtonCancel")) << "the overlay should close with the last request";
  EXPECT_EQ(ResultOf(Run(request)), Result::Success) << "a cancelled request should succeed when repeated";
}

namespace {
struct Asker final : TypedBaseCommand<Asker> {
  Routine RunInternal() override {
    hasAnswer = co_await Send(this, request, {.isCalledOff = [this] { return isCalledOff; }});
  }
  const Ref<GetBlockedPlayersRequest> request = New<GetBlockedPlayersRequest>(1);
  bool isCalledOff = false;
  std::optional<bool> hasAnswer;
};
}  // namespace

TEST_F(RequestRunner, CancelsWhatNobodyWantsAnyMore) {
  server.Fault(std::string("kind=hold&operation=") + method);
  const auto asker = Asker::Create(nullptr);
  asker->Run();
  RunUntil([&] { return CallsOf(method) > 0; });
  EXPECT_FALSE(asker->hasAnswer);
  asker->isCalledOff = true;
  world.Step();
  EXPECT_EQ(asker->hasAnswer, false);
  EXPECT_EQ(asker->request->state, State::Canceled);
}

TEST_F(RequestRunner, GivesUpAfterThirtySecondsWithoutProgress) {
  server.Fault(std::string("kind=hold&operation=") + method);
  const auto request = New<GetBlockedPlayersRequest>(1);
  const auto runner = Run(request);
  runner->allowAutoRetry = false;
  for (int second = 0; second < 28; ++second) world.Step(1);
  world.Step(60);  // The client itself was busy.
  EXPECT_NE(request->state, State::Failed);
  for (int second = 0; second < 3; ++second) world.Step(1);
  EXPECT_EQ(request->state, State::Failed);
  EXPECT_EQ(request->debugMessage, "Internet Request Timeout");
}

TEST_F(RequestRunner, OverlayShowsTheNewestMessage) {
  const auto first = MultiLoader::Create(), second = MultiLoader::Create();
  const auto shown = [&] {
    world.Step();
    const auto panels = World::Now().Root()->FindAllInChildren<ProgressPanel>();
    return panels.empty() ? "" : panels[0]->Message();
  };
  first->SetMessage("first");
  second->SetMessage("second");
  EXPECT_EQ(shown(), "");
  first->Show();
  second->Show();
  EXPECT_EQ(shown(), "second");
  second->Hide();
  EXPECT_EQ(shown(), "first");
  first->Destroy();
  EXPECT_EQ(shown(), "");
}

TEST_F(RequestRunner, InvalidRepliesAreFailures) {
  RavorerRequestQueueCommand::Init();
  const struct {
    Ref<Request> request;
    const char *fault, *body;
  } cases[] = {
      {New<GetAuthTokenRequest>(), "kind=reply&times=0", "<html>\nSign in to this network</html>"},
      {New<EnqueueClientRequest>(), "kind=reply&times=0", R"(<response ERR="0" Pos="0"/>)"},
      {New<GetAuthTokenRequest>(), "kind=status&value=302&times=0", ""},
      // These read nothing from a reply.
      {New<GiftCCLeaderboardCreditsRequest>(10, true), "kind=reply&times=0", "<html>Sign in to this network</html>"},
      {New<QuitCountryClubRequest>(), "kind=reply&times=0",
       "<?xml version='1.0'?>\n<!-- gateway -->\n<!DOCTYPE HTML><p>Back soon"},
      {New<QuitCountryClubRequest>(), "kind=reply&times=0", "\uFEFF <SCRIPT>location = '/sign-in'</SCRIPT>"},
  };
  for (const auto& [request, fault, body] : cases) {
    server.Post(server.Http() + "/control/clear", "");
    server.Fault(fault, body);
    Send(request);
    EXPECT_EQ(request->state, State::Failed) << fault << body;
  }
}

// A silent request shows its progress after some seconds. The player can only cancel it if its failure is silent, too.
TEST_F(RequestRunner, ShowsProgressOfASilentRequestAfterADelay) {
  for (const bool tellsOfFailure : {false, true}) {
    SCOPED_TRACE(tellsOfFailure);
    server.Fault(std::string("kind=hold&operation=") + method);
    const auto runner = ExecuteRequestCommand::Create(nullptr, New<GetBlockedPlayersRequest>(1));
    runner->showProgress = false;
    runner->showFailureMessage = tellsOfFailure;
    runner->Run();
    {
      const MultiLoader::Hidden behindTheTitle;
      Pass(6);
    }
    Pass(3);
    EXPECT_FALSE(World::Now().Root()->FindInChildren<ProgressPanel>());
    Pass(3);
    const auto* cancel = FindButton("ButtonCancel");
    EXPECT_TRUE(World::Now().Root()->FindInChildren<ProgressPanel>());
    EXPECT_EQ(cancel && cancel->gameObject->IsActiveInTree(), !tellsOfFailure);
    server.Post(server.Http() + "/control/release", "");
    EXPECT_EQ(ResultOf(runner), Result::Success);
  }
}

// Signing out clears the queue, but commands outside any flow keep running.
TEST_F(RequestRunner, ClearingTheQueueClosesTheProgressOverlay) {
  Admit();
  RavorerRequestQueueCommand::Init();
  for (const bool showsProgress : {false, true}) {
    SCOPED_TRACE(showsProgress);
    server.Fault("kind=hold&operation=GetSharedFlags");
    const auto request = New<GetSharedFlagsRequest>();
    request->isRepeatable = false;
    const auto runner = ExecuteRequestCommand::Create(nullptr, request);
    runner->showProgress = showsProgress;
    runner->Run();
    Pass(1);
    EXPECT_EQ(World::Now().Root()->FindInChildren<ProgressPanel>() != nullptr, showsProgress);
    EXPECT_TRUE(KeysOff::IsMuted(KeysOff::Which::BackKey));
    RavorerRequestQueueCommand::Instance().Clear();
    Pass(6);
    EXPECT_FALSE(World::Now().Root()->FindInChildren<ProgressPanel>());
    EXPECT_FALSE(KeysOff::IsMuted(KeysOff::Which::BackKey));
    EXPECT_TRUE(runner->IsRunning()) << "a cleared request should not count as answered";
    server.Post(server.Http() + "/control/release", "");
  }
}

// The same number is a different error on each server.
TEST(FailedRequest, IsShownExceptForErrorsOfItsOwnServer) {
  const auto ofGame = New<GetSharedFlagsRequest>();
  const auto ofStore = New<CustomImagesAllowedRequest>();
  const auto ofRouter = New<GetBlockedPlayersRequest>(1);
  constexpr ApiError sameNumber{ServerError::UserDisabled};
  ofGame->errorCode = ofRouter->errorCode = ServerError::UserDisabled;
  ofStore->apiErrorCode = sameNumber;

  const auto gameErrors = Except(ServerError::NoSavedGame, ServerError::UserDisabled);
  EXPECT_FALSE(gameErrors(*ofGame));
  EXPECT_TRUE(gameErrors(*ofStore));
  EXPECT_TRUE(gameErrors(*ofRouter));
  EXPECT_FALSE(Except(sameNumber)(*ofStore));
  EXPECT_TRUE(Except(sameNumber)(*ofGame));
  EXPECT_TRUE(Except(ServerError::NoSavedGame)(*ofGame));
}
