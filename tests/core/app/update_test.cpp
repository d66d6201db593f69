/*
 * Checks when the update prompt appears, when it may be closed and how often the client asks. Each
 * call of Check prepares one server reply, sets the clock to the fixture's own time and runs a new
 * UpdateCommand until it ends or a prompt is open. Tests let time pass by adding to that stored
 * time before the next check.
 */
#include "data/update/UpdateCommand.h"
#include "data/update/UpdatePanel.h"
#include "engine/data/DateTime.h"
#include "engine/device/Device.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/OnlineTest.h"

namespace {
class Updates : public OnlineTest {
 protected:
  std::int64_t now = DateTime(2026, 5, 1, 12).Ticks();

  Ref<UpdateCommand> Check(const std::string& attributes) {
    server.NextReply("/tablet/DynamicEnvironmentConfig/Android/VersionConfig.xml",
                     "<versionConfig epoch='1' " + attributes + "/>");
    Clock::SetByHand(now);
    const auto command = UpdateCommand::Create(nullptr);
    command->Run();
    // A command that shows a prompt does not end by itself, so either outcome stops the wait. A
    // prompt left open by an earlier check stops it at once, too.
    RunUntil([&] { return HasEnded(command) || Prompt(); });
    return command;
  }
  static bool HasEnded(const Ref<UpdateCommand>& command) { return !command->Wait().KeepWaiting(); }
  UpdatePanel* Prompt() { return world.Root()->FindInChildren<UpdatePanel>(); }
  void Press(const char* name) {
    GameObject* button = world.Root()->FindByName(name);
    ASSERT_TRUE(button) << name;
    PointerEvents::Of(button)->onClick.Raise(button);
    world.Step();
    world.Step();
  }
};
}  // namespace

TEST_F(Updates, AnOfferThatIsPutOffComesBackAfterADay) {
  const std::string offer = "updateType='Optional'";
  const auto first = Check(offer);
  ASSERT_TRUE(Prompt());
  Press("Button_Update_Later");
  EXPECT_TRUE(HasEnded(first));

  // The offer is still put off after 23 hours and returns after 23 + 2 = 25.
  now += TimeSpan::FromHours(23).Ticks();
  Check(offer);
  EXPECT_FALSE(Prompt());
  now += TimeSpan::FromHours(2).Ticks();
  Check(offer);
  EXPECT_TRUE(Prompt());
}

TEST_F(Updates, MandatoryUpdateCannotBeDismissed) {
  const auto command = Check("updateType='Mandatory' appStoreUpdateUrl='https://store.example/zuzu'");
  ASSERT_TRUE(Prompt());
  // The button opens the store each time, and the prompt stays so that the player can go there
  // again.
  for (int time = 0; time < 2; ++time) Press("Button_Update");
  EXPECT_EQ(Device::OpenedUrls().size(), 2U);
  EXPECT_TRUE(Prompt() && !HasEnded(command));
}

// A player may stay in the store for so long that the client checks for updates again.
TEST_F(Updates, SecondCheckOpensNoSecondPrompt) {
  const auto first = Check("updateType='Mandatory'"), second = Check("updateType='Mandatory'");
  // Check returned early for the second command because the first prompt was open, so it gets its
  // frames and server replies here.
  for (int frame = 0; frame < 20; ++frame) {
    world.Step();
    LetServerAnswer();
  }
  EXPECT_TRUE(HasEnded(second));
  EXPECT_EQ(world.Root()->FindAllInChildren<UpdatePanel>().size(), 1U);
  first->Destroy();  // closes the panel, too
  world.Step();
  Check("updateType='Mandatory'");
  EXPECT_TRUE(Prompt());
}

TEST_F(Updates, AreLookedForOnceInFifteenMinutes) {
  Check("updateType='None'");
  // The check after 14 minutes is skipped and does not start a new interval: the next one comes
  // only 2 minutes later, but 16 after the first, and does ask.
  now += TimeSpan::FromMinutes(14).Ticks();
  Check("updateType='Mandatory'");
  EXPECT_FALSE(Prompt());
  now += TimeSpan::FromMinutes(2).Ticks();
  Check("updateType='Mandatory'");
  EXPECT_TRUE(Prompt());
}
