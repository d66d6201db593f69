/*
 * Runs the command that brings old local settings up to date, in a signed-in session with the test
 * server. The fixture starts from empty settings and a known table of progression names; a test
 * then prepares the player and the settings, runs the command through FixUp and checks the player,
 * the settings and the number of calls sent.
 */
#include "engine/files/Settings.h"
#include "net/OnlineTest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "options/PlayerPrefsFixUpCommand.h"
#include "progression/PlayerProgression.h"
#include "progression/SetPlayerMobileProgressionCommand.h"
#include "state/player/Player.h"

namespace {
struct OldSettings : OnlineTest {
  const std::shared_ptr<Player> player = std::make_shared<Player>();

  OldSettings() {
    SignIn();
    RavorerRequestQueueCommand::Init();
    Settings::RemoveAll();
    // Each index is the position of a bit in the progression numbers checked below: index 0 is
    // worth 1, index 1 is worth 2 and index 2 is worth 4.
    PlayerProgression::Initialize({.keys = {{.name = "tip.MigratedPlayerProgression_V1", .index = 0},
                                            {.name = "ApparelPackProgressionFixUp", .index = 1},
                                            {.name = "purchasedApparelStarterBundle", .index = 2}}});
    LoadTutorialSteps();
    ClientSession::Instance().activePlayer = player;
  }
  void FixUp() {
    const auto command = PlayerPrefsFixUpCommand::Create(nullptr);
    command->Run();
    RunUntil([&] { return !command->IsRunning(); });
    command->Destroy();
  }
};
}  // namespace

TEST_F(OldSettings, AreBroughtUpToDateOnce) {
  player->mobileFteStatus = MobileFTEStatus::Uninitialized;
  Settings::SetInt("FTE", 1);
  Settings::SetInt("phigolf.lefthanded", 1);
  Settings::SetInt("purchasedApparelStarterBundle", 1);
  FixUp();
  EXPECT_EQ(player->mobileFteStatus, MobileFTEStatus::Completed);
  EXPECT_EQ(Settings::Int("HANDEDNESS"), 1);
  EXPECT_FALSE(Settings::Has("phigolf.lefthanded"));
  EXPECT_EQ(player->remotePlayerProgression, 0b111);
  EXPECT_EQ(CallsOf("SetPlayerMobileProgression"), 1);

  FixUp();
  // Calls are counted from the start of the test, so a total of 2 leaves no room for the second
  // run to repeat both.
  EXPECT_EQ(CallsOf("SetPlayerMobileProgression") + CallsOf("SetMobileFteStatus"), 2);
}

TEST_F(OldSettings, NewPlayerGetsOnlyTheMigrationMarker) {
  player->mobileFteStatus = MobileFTEStatus::Uninitialized;
  FixUp();
  EXPECT_EQ(player->mobileFteStatus, MobileFTEStatus::Registered);
  EXPECT_EQ(player->remotePlayerProgression, 1);

  PlayerProgression::SetCompleted("purchasedApparelStarterBundle");
  const auto store = [&] {
    // The routine needs a component to run on, so a bare command is added to the root for it.
    const Ref<::Run> storing = world.Root()->Add<BaseCommand>()->StartRoutine(
        SetPlayerMobileProgressionCommand::TryPersistLocal(Ref<BaseCommand>()));
    RunUntil([&] { return storing->HasEnded(); });
  };
  store();
  // The first store moves bit 2 into the remote value, 001 + 100 = 101, and empties the local one,
  // which leaves the second nothing to send.
  store();
  EXPECT_EQ(player->remotePlayerProgression, 0b101);
  EXPECT_EQ(player->localPlayerProgression, 0);
  EXPECT_EQ(CallsOf("SetPlayerMobileProgression"), 2);
}
