#include <gtest/gtest.h>

#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "net/OnlineTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/events/EventList.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/GetClientIPCommand.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/QueuingPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/world/HoleSession.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/session/SessionLogic.h"

namespace {
using Notification = RavorerRequestQueueCommand::Notification;

class Polling : public OnlineTest {
 protected:
  void StartSession() {
    SignIn();
    ClientSession::Instance().isLoggedIn = true;
    ClientSession::Instance().userId = "Robin";
    RavorerRequestQueueCommand::Init();
    RavorerRequestQueueCommand::Instance().onNotification.Add(
        world.Root(), [this](Notification what) { isChecked = what == Notification::EndSessionRecovery; });
    RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [this](const BaseEvent& event) {
      if (const auto* balance = event.As<CreditBalanceChangedEvent>()) heard.push_back(balance->credits);
    });
  }
  void StartPolling() {
    StartSession();
    PollGameServerEventsCommand::Init();
  }
  void Tell(int credits) {
    server.Post(server.Http() + "/control/event", "<e Code=\"119\" Credits=\"" + std::to_string(credits) + "\"/>");
  }
  Ref<::Run> Fetch() { return world.Root()->Add<Component>()->StartRoutine(PollGameServerEventsCommand::Fetch()); }
  void Frames(int count) {
    for (int i = 0; i < count; ++i) world.Step();
  }
  void ComeBack() {  // halts the queue and checks the session
    isChecked = false;
    Application::SetPaused(true);
    Application::SetPaused(false);
  }

  std::vector<int> heard;  // balances in the events
  bool isChecked = false;
};
}  // namespace

TEST_F(Polling, TakesTheShortestInterval) {
  PollGameServerEventsCommand::Init();
  auto& polling = PollGameServerEventsCommand::Instance();
  polling.AddPollingInterval(5);
  polling.AddPollingInterval(2);
  polling.AddPollingInterval(60);
  EXPECT_EQ(polling.CurrentPollingInterval(), 2);
  polling.RemovePollingInterval(2);
  EXPECT_EQ(polling.CurrentPollingInterval(), 5);
  polling.RemovePollingInterval(5);
  polling.RemovePollingInterval(5);
  EXPECT_EQ(polling.CurrentPollingInterval(), 30);
  polling.AddPollingInterval(0);  // even without a session, each round waits for the next frame
  world.Step();
  EXPECT_GT(polling.CurrentPollingInterval(), 0);
}

TEST_F(Polling, DeliversEventsEvenWhenRepliesAreLost) {
  StartSession();
  int lists = 0;
  auto& transport = RavorerRequestHandler::Instance();
  transport.onEventsReceived.Add(world.Root(), [&](const EventList&) { ++lists; });
  Tell(1);
  transport.lastRequestTime = Clock::RealTime() - 100;
  PollGameServerEventsCommand::Init();
  RunUntil([&] { return heard == std::vector{1}; });
  EXPECT_EQ(lists, 1);

  // A proxy's error or web page in place of the reply counts as a lost reply.
  PollGameServerEventsCommand::Instance().AddPollingInterval(0.1);
  int credits = 1;
  for (const char* mishap : {"drop", "drop&times=2", "status&value=502", "status&value=404", "reply"}) {
    SCOPED_TRACE(mishap);
    server.Fault(std::string("operation=GetEvents&kind=") + mishap, "<html>Sign in to this network</html>");
    Tell(++credits);
    for (int i = 0; i < 2; ++i) PollGameServerEventsCommand::PollEventsImmediately();
    RunUntil([&] { return heard.back() == credits; });
  }
  EXPECT_EQ(heard, (std::vector{1, 2, 3, 4, 5, 6}));

  // `Fetch` brings all earlier events, even if the reply to an older poll comes first.
  PollGameServerEventsCommand::Instance().RemovePollingInterval(0.1);
  const auto calls = CallsOf("GetEvents");
  server.Fault("kind=drop&operation=GetEvents");
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return CallsOf("GetEvents") > calls; });
  Tell(++credits);
  const auto news = Fetch();
  RunUntil([&] { return news->HasEnded(); });
  EXPECT_EQ(heard.back(), credits);
}

// The queue is halted while the session is checked, with a poll in the queue or on its way.
TEST_F(Polling, NothingIsLostOrHeardTwiceWhenTheClientComesBack) {
  StartPolling();
  for (const char* mishap : {"drop", "delay&value=500"}) {
    for (const int framesBetween : {0, 5}) {
      SCOPED_TRACE(std::string(mishap) + " " + std::to_string(framesBetween));
      heard.clear();
      server.Fault(std::string("operation=GetEvents&kind=") + mishap);
      Tell(5);
      const auto news = Fetch();
      Frames(framesBetween);
      ComeBack();
      RunUntil([&] { return news->HasEnded(); });
      Tell(6);
      PollGameServerEventsCommand::PollEventsImmediately();
      RunUntil([&] { return !heard.empty() && heard.back() == 6; });
      EXPECT_EQ(heard, (std::vector{5, 6}));
    }
  }
}

// The server may reply to a repeated call with newer events. So the check of the session waits for the poll.
TEST_F(Polling, SessionCheckDoesNotReplaceAPollThatIsOnItsWay) {
  StartPolling();
  for (const char* credits : {"5", "6"}) {
    server.NextReply("GetEvents", std::string(R"(<response ERR="0"><Events><e Code="119" Channel="0" ActorNr="0")") +
                                      " Credits=\"" + credits + "\"/></Events></response>");
  }
  PollGameServerEventsCommand::PollEventsImmediately();
  world.Step();
  ComeBack();
  RunUntil([&] { return isChecked; });
  Frames(20);
  EXPECT_EQ(heard, (std::vector{5, 6}));
}

// The connection was cut while the player was away, so the reply never arrives.
TEST_F(Polling, SessionCheckGivesUpAPollThatIsNotAnswered) {
  StartPolling();
  server.Fault("operation=GetEvents&kind=hold");
  Tell(5);
  const auto news = Fetch();
  RunUntil([&] { return CallsOf("GetEvents") == 1; });
  ComeBack();
  RunUntil([&] { return isChecked && news->HasEnded(); });
  EXPECT_EQ(heard, std::vector{5});
}

// The next poll begins in the same frame in which the check gives up, and the next check one frame later.
TEST_F(Polling, SessionCheckCanBeginAgainAsSoonAsItHasGivenUp) {
  StartPolling();
  server.Fault("operation=GetEvents&kind=hold");
  Tell(5);
  ComeBack();
  const auto news = Fetch();
  RunUntil([&] { return isChecked; });
  ComeBack();
  RunUntil([&] { return isChecked && news->HasEnded(); });
  EXPECT_EQ(heard, std::vector{5});
}

// A server may send its events only once, so the call of the first check has to go on.
TEST_F(Polling, SessionCheckTakesOverTheCallOfAnEarlierOne) {
  StartPolling();
  server.Fault("operation=GetEvents&kind=delay&value=300");
  Tell(5);
  ComeBack();
  RunUntil([&] { return CallsOf("GetEvents") == 1; });
  ComeBack();
  RunUntil([&] { return isChecked; });
  EXPECT_EQ(heard, std::vector{5});
  EXPECT_EQ(CallsOf("GetEvents"), 2) << "the first call should not be repeated";
}

TEST_F(Polling, NewSessionCheckClosesTheErrorOfAnEarlierOne) {
  StartPolling();
  const auto isErrorShown = [&] { return world.Root()->FindInChildren<ErrorDialogPanel>() != nullptr; };
  server.Fault("operation=GetEvents&kind=errorCode&value=1");
  ComeBack();
  RunUntil(isErrorShown);
  ComeBack();
  RunUntil([&] { return isChecked; });
  EXPECT_FALSE(isErrorShown());
}

// The events that the first check waited for are dispatched before it sends its own call.
TEST_F(Polling, AnEventCanBeginAnotherSessionCheck) {
  StartPolling();
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [this](const BaseEvent&) { ComeBack(); });
  server.Fault("operation=GetEvents&kind=delay&value=300");
  Tell(5);
  PollGameServerEventsCommand::PollEventsImmediately();
  Frames(5);
  ComeBack();
  RunUntil([&] { return isChecked; });
  EXPECT_EQ(heard, std::vector{5});
}

// The round that the player returns to is no longer saved. So the check fetches the events again, which may tell why.
TEST_F(Polling, SessionCheckHearsThatTheRoundHasEnded) {
  StartPolling();
  ClientSession& session = ClientSession::Instance();
  session.activePlayer = std::make_shared<Player>();
  session.activeGameSession = std::make_shared<GameSession>();
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [&](const BaseEvent&) {
    if (heard == std::vector{5}) Tell(6);
    session.gameEndResultObtained = heard.back() == 6;
  });
  for (const char* mishap : {"drop", "delay&value=500"}) {
    SCOPED_TRACE(mishap);
    heard.clear();
    session.gameEndResultObtained = false;
    server.Fault(std::string("operation=GetEvents&kind=") + mishap);
    server.NextReply("GetProfile", R"(<response ERR="0" UserId="Robin"/>)");
    Tell(5);
    const auto news = Fetch();
    Frames(5);
    ComeBack();
    RunUntil([&] { return isChecked && news->HasEnded(); });
    Frames(20);
    EXPECT_EQ(heard, (std::vector{5, 6}));
  }
}

// During the start, the session can be checked before the player's profile has arrived.
TEST_F(Polling, EventsOfAnEarlySessionCheckWaitForTheFirstPoll) {
  StartSession();
  Tell(5);
  ComeBack();
  RunUntil([&] { return isChecked; });
  EXPECT_EQ(CallsOf("GetEvents"), 1);
  EXPECT_TRUE(heard.empty());
  Tell(6);
  PollGameServerEventsCommand::Init();
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return heard.size() == 2; });
  EXPECT_EQ(heard, (std::vector{5, 6}));
}

// The poll has waited in the queue, and is sent when another request has checked the session.
TEST_F(Polling, DeliversEventsWhenTheReplyToADelayedPollIsLost) {
  StartPolling();
  RavorerRequestQueueCommand::Instance().onNotification.Add(world.Root(), [&](Notification what) {
    if (what != Notification::EndSessionRecovery) return;
    server.Fault("kind=drop&operation=GetEvents");
    Tell(5);
  });
  PollGameServerEventsCommand::PollEventsImmediately();
  ComeBack();
  RunUntil([&] { return CallsOf("GetEvents") == 2; });
  const auto news = Fetch();
  RunUntil([&] { return news->HasEnded(); });
  EXPECT_EQ(heard, std::vector{5});
}

TEST_F(Polling, EndsWhenThePlayerSignsOut) {
  StartPolling();
  for (int i = 0; i < 2; ++i) PollGameServerEventsCommand::PollEventsImmediately();
  RavorerRequestQueueCommand::Instance().Reset();
  SessionLogic::HandleLogout();
  PollGameServerEventsCommand::Instance().Destroy();
  Frames(20);
  EXPECT_EQ(CallsOf("GetEvents"), 0);
}

TEST_F(Polling, TheClientWaitsItsTurn) {
  server.NextReply("EnqueueClient", R"(<response ERR="0" Pos="5" NumInQueue="9"/>)");
  const auto command = EnqueueClientCommand::Create(nullptr);
  command->Run();
  QueuingPanel* panel = nullptr;
  RunUntil([&] { return (panel = world.Root()->FindInChildren<QueuingPanel>()) != nullptr; });
  EXPECT_FALSE(RavorerRequestHandler::Instance().clientId);
  const auto pass = [&](int seconds) {
    for (; seconds > 0; --seconds) {
      LetServerAnswer();
      world.Step(1);
    }
  };
  pass(55);
  EXPECT_EQ(CallsOf("EnqueueClient"), 1) << "the client should ask once a minute";
  pass(10);
  EXPECT_FALSE(command->Wait().KeepWaiting());
  EXPECT_TRUE(ClientSession::Instance().clientId);
  EXPECT_EQ(CallsOf("EnqueueClient"), 2);
}

TEST_F(Polling, FailedAddressRequestUsesAPlaceholder) {
  server.Fault("operation=/ip&kind=status&value=500&times=0");
  const auto command = GetClientIPCommand::Create(nullptr);
  EXPECT_TRUE(GetClientIPCommand::ShouldRun());
  command->Run();
  RunUntil([&] { return !command->Wait().KeepWaiting(); });
  EXPECT_EQ(ClientSession::Instance().cachedClientIP, "0.0.0.0");
  EXPECT_FALSE(GetClientIPCommand::ShouldRun());
}
