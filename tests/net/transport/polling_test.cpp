#include <gtest/gtest.h>

#include "engine/device/Application.h"
#include "engine/object/Clock.h"
#include "net/OnlineTest.h"
#include "net/events/EventList.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/GetClientIPCommand.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/QueuingPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

class Polling : public OnlineTest {};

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
  SignIn();
  RavorerRequestQueueCommand::Init();
  int credits = 0, lists = 0;
  auto& transport = RavorerRequestHandler::Instance();
  transport.onEventsReceived.Add(world.Root(), [&](const EventList&) { ++lists; });
  transport.onEventReceived.Add(world.Root(), [&](const BaseEvent& event) {
    if (const auto* balance = event.As<CreditBalanceChangedEvent>()) credits = balance->credits;
  });
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
  transport.lastRequestTime = Clock::RealTime() - 100;
  PollGameServerEventsCommand::Init();
  RunUntil([&] { return credits == 5; });
  EXPECT_EQ(lists, 1);

  // An answer that gets lost is asked for again.
  server.Fault("kind=drop&operation=GetEvents");
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="6"/>)");
  PollGameServerEventsCommand::Instance().AddPollingInterval(0.1);
  RunUntil([&] { return credits == 6; });

  // A web page in place of the reply counts as a lost reply.
  server.Fault("kind=reply&operation=GetEvents", "<html>Sign in to this network</html>");
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="9"/>)");
  RunUntil([&] { return credits == 9; });

  // This also holds if the replies to two polls get lost.
  server.Fault("kind=drop&operation=GetEvents&times=2");
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="7"/>)");
  for (int i = 0; i < 2; ++i) PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return credits == 7; });

  // `Fetch` brings all earlier events, even if the reply to an older poll comes first.
  PollGameServerEventsCommand::Instance().RemovePollingInterval(0.1);
  const auto calls = CallsOf("GetEvents");
  server.Fault("kind=drop&operation=GetEvents");
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return CallsOf("GetEvents") > calls; });
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="8"/>)");
  const auto news = world.Root()->Add<Component>()->StartRoutine(PollGameServerEventsCommand::Fetch());
  RunUntil([&] { return news->HasEnded(); });
  EXPECT_EQ(credits, 8);
}

// The queue is halted while the session is checked, with a poll in the queue or on its way.
TEST_F(Polling, NothingIsLostOrHeardTwiceWhenTheClientComesBack) {
  SignIn();
  ClientSession::Instance().isLoggedIn = true;
  RavorerRequestQueueCommand::Init();
  PollGameServerEventsCommand::Init();
  std::vector<int> heard;
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [&](const BaseEvent& event) {
    if (const auto* balance = event.As<CreditBalanceChangedEvent>()) heard.push_back(balance->credits);
  });
  const auto tell = [&](int credits) {
    server.Post(server.Http() + "/control/event", "<e Code=\"119\" Credits=\"" + std::to_string(credits) + "\"/>");
  };
  for (const char* mishap : {"drop", "delay&value=500"}) {
    for (const int framesBetween : {0, 5}) {
      SCOPED_TRACE(std::string(mishap) + " " + std::to_string(framesBetween));
      heard.clear();
      server.Fault(std::string("operation=GetEvents&kind=") + mishap);
      tell(5);
      const auto news = world.Root()->Add<Component>()->StartRoutine(PollGameServerEventsCommand::Fetch());
      for (int i = 0; i < framesBetween; ++i) world.Step();
      Application::SetPaused(true);
      Application::SetPaused(false);
      RunUntil([&] { return news->HasEnded(); });
      tell(6);
      PollGameServerEventsCommand::PollEventsImmediately();
      RunUntil([&] { return !heard.empty() && heard.back() == 6; });
      EXPECT_EQ(heard, (std::vector{5, 6}));
    }
  }
}

// During the start, the session can be checked before the player's profile has arrived.
TEST_F(Polling, EventsOfAnEarlySessionCheckWaitForTheFirstPoll) {
  SignIn();
  ClientSession::Instance().isLoggedIn = true;
  RavorerRequestQueueCommand::Init();
  std::vector<int> heard;
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [&](const BaseEvent& event) {
    if (const auto* balance = event.As<CreditBalanceChangedEvent>()) heard.push_back(balance->credits);
  });
  using Notification = RavorerRequestQueueCommand::Notification;
  bool isChecked = false;
  RavorerRequestQueueCommand::Instance().onNotification.Add(
      world.Root(), [&](Notification what) { isChecked = what == Notification::EndSessionRecovery; });
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
  Application::SetPaused(true);
  Application::SetPaused(false);
  RunUntil([&] { return isChecked; });
  EXPECT_EQ(CallsOf("GetEvents"), 1);
  EXPECT_TRUE(heard.empty());
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="6"/>)");
  PollGameServerEventsCommand::Init();
  PollGameServerEventsCommand::PollEventsImmediately();
  RunUntil([&] { return heard.size() == 2; });
  EXPECT_EQ(heard, (std::vector{5, 6}));
}

// The poll has waited in the queue, and is sent when another request has checked the session.
TEST_F(Polling, DeliversEventsWhenTheReplyToADelayedPollIsLost) {
  SignIn();
  ClientSession::Instance().isLoggedIn = true;
  RavorerRequestQueueCommand::Init();
  PollGameServerEventsCommand::Init();
  int credits = 0;
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(), [&](const BaseEvent& event) {
    if (const auto* balance = event.As<CreditBalanceChangedEvent>()) credits = balance->credits;
  });
  using Notification = RavorerRequestQueueCommand::Notification;
  RavorerRequestQueueCommand::Instance().onNotification.Add(world.Root(), [&](Notification what) {
    if (what != Notification::EndSessionRecovery) return;
    server.Fault("kind=drop&operation=GetEvents");
    server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
  });
  PollGameServerEventsCommand::PollEventsImmediately();
  Application::SetPaused(true);
  Application::SetPaused(false);
  RunUntil([&] { return CallsOf("GetEvents") == 2; });
  const auto news = world.Root()->Add<Component>()->StartRoutine(PollGameServerEventsCommand::Fetch());
  RunUntil([&] { return news->HasEnded(); });
  EXPECT_EQ(credits, 5);
}

TEST_F(Polling, TheClientWaitsItsTurn) {
  server.NextReply("EnqueueClient", R"(<response ERR="0" Pos="5" NumInQueue="9"/>)");
  const auto command = EnqueueClientCommand::Create(nullptr);
  command->Run();
  QueuingPanel* panel = nullptr;
  RunUntil([&] { return (panel = world.Root()->FindInChildren<QueuingPanel>()) != nullptr; });
  EXPECT_FALSE(RavorerRequestHandler::Instance().clientId);
  for (int second = 0; second < 62; ++second) world.Step(1);
  RunUntil([&] { return !command->Wait().KeepWaiting(); });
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
