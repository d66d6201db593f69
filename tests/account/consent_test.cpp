#include <gtest/gtest.h>

#include "account/consent/GDPRManager.h"
#include "account/consent/GetLocationConsentInfoCommand.h"
#include "account/consent/PlayerConsentCommand.h"
#include "engine/files/UserFiles.h"
#include "engine/ui/touch/UiInput.h"
#include "net/OnlineTest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

using State = GDPRManager::State;
using GDPRManager::GetState;

TEST(GDPRManager, RemembersTheAnswerAndTellsOfChanges) {
  const struct {
    const char* stored;
    State state;
  } cases[] = {{"CONSENT_GRANTED", State::CONSENT_GRANTED},
               {" CONSENT_DENIED\n", State::CONSENT_DENIED},
               {"consent_granted", State::UNKNOWN},
               {"", State::UNKNOWN}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.stored);
    World world;
    std::vector<State> told;
    GDPRManager::onGDPRStateChanged->Add(world.Root(), [&](State state) { told.push_back(state); });
    UserFiles::Write("gdprConfig.txt", one.stored);
    GDPRManager::Init();
    GDPRManager::SetState(one.state);
    EXPECT_EQ(told, std::vector{one.state});
    EXPECT_EQ(UserFiles::Read("gdprConfig.txt"), one.state == State::UNKNOWN ? "UNKNOWN" : one.stored);
    GDPRManager::ResetConsent();
    EXPECT_EQ(GetState(), one.state == State::UNKNOWN ? State::UNKNOWN : State::CONSENT_REQUIRED);
  }
}

namespace {
struct Consent : OnlineTest {
  Consent() {
    RavorerRequestQueueCommand::Init();
    SignIn();
    ClientSession::Instance().activePlayer = std::make_shared<Player>();
    PlayerLogic::CurrentPlayer()->serverTime = DateTime(2026, 3, 10);
    GDPRManager::Init();
  }
  // Runs the consent flow with this reply until it ends or asks the player.
  void Run(const std::string& known) {
    server.NextReply("GetPlayerConsent", "<response ERR=\"0\" " + known + "/>");
    command = PlayerConsentCommand::Create(nullptr);
    command->Run();
    RunUntil([&] { return !command->IsRunning() || world.Root()->FindByName("ButtonConfirm"); });
  }
  void Click(const char* name) {
    RunUntil([&] {
      GameObject* found = world.Root()->FindByName(name);
      return found && UiInput::Click(found);
    });
    world.Step();
  }
  Ref<PlayerConsentCommand> command;
};
}  // namespace

TEST_F(Consent, StateFollowsTheServersReplyOrTheCountryLookup) {
  const struct {
    const char* known;
    State state;
    int lookUps, reports;
  } cases[] = {
      {"ConsentRequired='1' ConsentAccepted='1'", State::CONSENT_GRANTED, 0, 0},
      {"ConsentRequired='1' ConsentAccepted='0'", State::CONSENT_DENIED, 0, 0},
      {"ConsentRequired='0'", State::UNKNOWN, 0, 0},
      {"ConsentRequired='0' UtcConsentLastChecked='2026-03-07T01:00:00'", State::UNKNOWN, 0, 0},
      {"ConsentRequired='0' UtcConsentLastChecked='2026-03-07T00:00:00'", State::NO_CONSENT_REQUIRED, 1, 1},
      {"", State::NO_CONSENT_REQUIRED, 1, 2},  // the country was looked up before
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.known);
    if (!*GDPRManager::ipCheckedThisSession) GDPRManager::SetState(State::UNKNOWN);
    Run(one.known);
    EXPECT_EQ(GetState(), one.state);
    EXPECT_EQ(CallsOf("/gdpr"), one.lookUps);
    EXPECT_EQ(CallsOf("SetPlayerConsent"), one.reports);
  }
}

TEST_F(Consent, ClosingTheQuestionIsNoRefusal) {
  Run("ConsentRequired='1'");
  Click("ButtonCancel");
  Click("learnButton");
  EXPECT_EQ(GetState(), State::CONSENT_REQUIRED);
  Click("acceptButton");
  RunUntil([&] { return !command->IsRunning(); });
  EXPECT_EQ(GetState(), State::CONSENT_GRANTED);
  EXPECT_EQ(CallsOf("SetPlayerConsent"), 1);

  Run("ConsentRequired='1'");
  Click("ButtonCancel");
  Click("declineButton");
  RunUntil([&] { return !command->IsRunning(); });
  EXPECT_EQ(GetState(), State::CONSENT_DENIED);
}

TEST_F(Consent, WaitForTheCountryLookupEndsAfterTenSeconds) {
  server.Fault("operation=/gdpr&kind=hold");
  const auto lookUp = GetLocationConsentInfoCommand::Create(nullptr);
  lookUp->Run();
  const auto waiting = lookUp->StartRoutine(GetLocationConsentInfoCommand::WaitForCompletion(lookUp));
  world.Step(9);
  EXPECT_FALSE(waiting->HasEnded());
  world.Step(1.5);
  EXPECT_TRUE(waiting->HasEnded());
  EXPECT_TRUE(lookUp->IsRunning());

  Click("ButtonCancel");
  RunUntil([&] { return !lookUp->IsRunning(); });
  EXPECT_TRUE(GetLocationConsentInfoCommand::ShouldRun()) << "the next start should look up the country again";
}
