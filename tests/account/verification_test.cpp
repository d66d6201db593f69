#include "account/SignInScreens.h"
#include "account/verification/AgeVerificationCommand.h"
#include "account/verification/PlayerVerificationCommand.h"
#include "account/verification/PlayerVerificationLogic.h"
#include "app/start/Bootstrap.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/UiInput.h"
#include "net/SignedInTest.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
struct Verification : SignInScreens {
  std::optional<Graphics> graphics;

  // Nothing else is drawn, because each pixel costs time.
  void Photograph(const std::string& name) {
    graphics.emplace(Graphics::Options{.title = "", .width = 667, .height = 375, .headless = true});
    PhotographAtRest(world, *graphics, name);
    world.onDraw = {};
  }
  void Arrive(const std::string& name) {
    BuildFirstScene();
    Click("signInButton");
    SignInAs(name, "verify6");
    RunToHome();
    for (int frame = 0; frame < 120; ++frame) {  // home shows the news first
      LetServerAnswer();
      world.Step();
    }
  }
  template <class Command>
  Ref<Command> Start(const Ref<Command>& command) {
    command->Run();
    return command;
  }
  void Choose(const char* field, const char* text) {
    Click(field);
    for (int frame = 0; frame < 5; ++frame) world.Step();
    GameObject* row = Seen(field)->FindByName(text);
    ASSERT_TRUE(row) << text;
    row->FindInParents<ScrollView>()->Reveal(row);
    Click(text);
  }
  // Taps a row of a selection wheel.
  void Turn(const std::string& field, const std::string& text) {
    RunUntil([&] { return Seen(field); });
    auto* wheel = Seen(field)->Find<AgeVerificationSelectionPanel>();
    for (int frame = 0; frame < 5; ++frame) world.Step();
    for (Label* label : wheel->gameObject->FindAllInChildren<Label>()) {
      if (label->Text() == text) UiInput::Click(label->gameObject->Parent());
    }
    EXPECT_EQ(wheel->GetSelectedString(), text) << "a tapped row should be selected before the wheel stops";
  }
  bool IsOn(const char* button) {
    RunUntil([&] { return Seen(button); });
    return Seen(button)->Find<Button>()->Shown() != Button::State::Disabled;
  }
  static const Player& Me() { return *PlayerLogic::CurrentPlayer(); }
};
using Result = PlayerVerificationCommand::CommandResult;
}  // namespace

TEST(VerificationLogic, OffersAndReadsOnlyDaysThatExist) {
  using namespace PlayerVerificationLogic;
  const struct {
    const char *day, *month, *year;
    std::size_t days;
    DateTime born;
  } cases[] = {{"29", "February", "2004", 29, {2004, 2, 29}},
               {"31", "February", "2003", 28, {2003, 2, 28}},
               {"", "April", "2001", 30, {2001, 4, 1}}};
  for (const auto& one : cases) {
    EXPECT_EQ(ListOfDays(one.month, one.year).size(), one.days) << one.month;
    EXPECT_EQ(ReadBirthday(one.day, one.month, one.year), one.born) << one.month;
  }
  EXPECT_EQ(ListOfYears().size(), 101U);
  EXPECT_EQ(ReadBirthday("31", "December", ListOfYears().front()), DateTime::Now().Date())
      << "a birthday should never be in the future";
}

TEST_F(Verification, AsksOnceForAgeAndCountryBeforeGamesForCredits) {
  Arrive("Vera");
  const auto first = Start(PlayerVerificationCommand::Create(nullptr, nullptr));
  Click("Button_Close");
  RunUntil([&] { return !first->IsRunning(); });
  first->Destroy();
  EXPECT_EQ(first->result, Result::Ineligible);
  EXPECT_EQ(Start(PlayerVerificationCommand::Create(nullptr, nullptr))->result, Result::Eligible)
      << "the player should be asked only once";

  PlayerLogic::CurrentPlayer()->hasBeenAskedForVerificationThisSession = false;
  const auto second = Start(PlayerVerificationCommand::Create(nullptr, nullptr));
  EXPECT_FALSE(IsOn("submitButton")) << "this year should not be accepted as the year of birth";
  Choose("dropDownSelectorYear", "2000");
  Click("submitButton");  // too early: the default country is still selected
  EXPECT_THAT(TextOf("Message"), testing::HasSubstr("Afghanistan"));
  EXPECT_THAT(TextOf("Message"), testing::HasSubstr("2000"));
  Photograph("age and country");
  Click("ButtonCancel");
  Choose("dropDownSelectorCountry", "Germany");
  Click("submitButton");
  Click("ButtonConfirm");
  RunUntil([&] { return !second->IsRunning(); });
  EXPECT_EQ(second->result, Result::Eligible);
  EXPECT_EQ(Me().region, "DEU");
  EXPECT_GE(Me().age, 25);
  EXPECT_FALSE(PlayerLogic::NeedsToBeVerified()) << "the server should have saved age and country";
}

TEST_F(Verification, TournamentAsksForBirthdayAndCountry) {
  Arrive("Vera");
  const auto command = Start(AgeVerificationCommand::Create(nullptr));
  EXPECT_FALSE(IsOn("Button_Next")) << "this year should not be accepted as the year of birth";
  Photograph("birthday");
  Turn("yearSelection", "2001");
  Turn("daySelection", "31");
  for (const char* month : {"February", "March"}) Turn("monthSelection", month);
  Click("Button_Next");
  Click("Button_Country");
  Turn("countrySelection", "France");
  Click("Button_Next");
  EXPECT_EQ(TextOf("finalYear"), "2001");
  EXPECT_EQ(TextOf("finalDay"), "31") << "passing through a shorter month should not change the day";
  Click("Button_Confirm");
  RunUntil([&] { return !command->IsRunning(); });
  EXPECT_TRUE(command->success);
  EXPECT_EQ(Me().region, "FRA");
  EXPECT_EQ(Me().ageStatus, AgeStatus::Adult);
}

TEST_F(Verification, GuestSavesTheAccountBeforeATournament) {
  BuildFirstScene();
  RunUntil([&] { return Seen("signInButton"); });
  SignUpOnThisDevice("Hazel");
  Restart();
  RunToHome();
  Finish(SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::Done, ""));  // ends the tutorial
  Restart();
  RunToHome();
  RunUntil([&] { return !world.Root()->FindInChildren<ProgressPanel>(); });  // a new player's news is loading
  const auto command = Start(AgeVerificationCommand::Create(nullptr));
  Type("emailInput", "hazel");
  Click("Button_Next");
  EXPECT_TRUE(Seen("emailInput")) << "an invalid email address should not be accepted";
  Type("emailInput", "robin@example.test");  // another player's address
  Click("Button_Next");
  Type("passwordInput", "short");
  Click("Button_Next");
  EXPECT_TRUE(Seen("passwordInput")) << "a password that is too short should not be accepted";
  Type("passwordInput", "birdie7");
  Click("Button_Next");
  Turn("yearSelection", "2001");
  for (int page = 0; page < 2; ++page) Click("Button_Next");
  Click("Button_Confirm");
  Click("Button_Dynamic_Middle");
  EXPECT_TRUE(PlayerLogic::UnBindedPlayer());

  for (int page = 0; page < 4; ++page) Click("Button_Back");
  Type("emailInput", "hazel@example.test");
  for (int page = 0; page < 4; ++page) Click("Button_Next");
  EXPECT_EQ(TextOf("finalEmail"), "hazel@example.test");
  server.Fault("operation=/user/upgradedevice&kind=drop");  // the account is saved, but the reply is lost
  Click("Button_Confirm");
  RunUntil([&] { return !command->IsRunning(); });
  EXPECT_TRUE(command->success);
  EXPECT_FALSE(PlayerLogic::UnBindedPlayer());
  EXPECT_EQ(Me().email, "hazel@example.test");
  EXPECT_EQ(Me().region, "USA");
  EXPECT_EQ(Me().subRegion, "AL");
}

TEST_F(Verification, CountryNoticeClosesWithItsButton) {
  Arrive("Vince");
  EXPECT_EQ(Start(PlayerVerificationCommand::Create(nullptr, nullptr))->result, Result::Ineligible);
  const auto notice = Start(AgeVerificationCommand::Create(nullptr, AgeVerificationCommand::DISPLAYS::CountryError));
  Click("Button_OK");
  RunUntil([&] { return !notice->IsRunning(); });
  EXPECT_FALSE(notice->success);
}
