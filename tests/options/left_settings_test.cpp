/*
 * Takes a client through changes on the settings screen and disturbs it with server errors,
 * delays, a sign-out or a killed client, to see which value survives. The fixture goes to the home
 * screen, Open shows the settings and Tap presses a tile by its visible text. A fault has to be
 * set before the action whose call it should hit.
 */
#include "core/strings/StringTable.h"
#include "engine/ui/Label.h"
#include "engine/ui/touch/UiInput.h"
#include "localserver/RawClient.h"
#include "options/TopOptionsPanel.h"
#include "options/selectors/OptionSelector.h"
#include "play/RoundTest.h"
#include "player/LoadProfileCommand.h"
#include "state/player/PlayerLogic.h"

namespace {
// Robin changes settings on a handset.
struct SavedOptions : RoundTest {
  SavedOptions() {
    StartClient();
    GoHome();
  }
  void Open() {
    Click("ButtonOptions");
    Await<TopOptionsPanel>();
    Pass(1);
  }
  void Tap(const std::string& tile) {
    // A label may carry the same text outside a tile, so the search goes on until one has an
    // OptionSelector above it. The text must be in the language shown at that moment.
    for (auto* label : world.Root()->FindAllInChildren<Label>()) {
      auto* selector = label->Text() == tile ? label->gameObject->FindInParents<OptionSelector>() : nullptr;
      if (!selector) continue;
      UiInput::Click(selector->gameObject);
      return Pass(0.3);
    }
    FAIL() << tile;
  }
};
}  // namespace

TEST_F(SavedOptions, AreKeptAfterSignOutRestartAndServerErrors) {
  const auto usesPal = [] { return PlayerLogic::CurrentPlayer()->countDoraVezShots; };
  const auto expectKept = [&](bool isPalOn) {
    GoHome();
    RunUntil([&] { return usesPal() == isPalOn && StringTable::LanguageCode() == "fr"; });
  };
  ASSERT_TRUE(usesPal());
  Open();
  Tap("Language");
  Click("graphicButton");
  Pass(0.5);
  // The tile still has its English name here; after the next sign-in the language is French, so
  // its name is taken from the string table.
  Tap("Shot pal");
  server.Fault("operation=SetCountDoraVezShots&kind=errorCode&value=1");
  Click("accountButton");
  Click("logOutButton");
  Click("confirmButton");
  Click("signInButton");
  SignInAs("Robin", "green18");
  expectKept(false);

  Open();
  Click("graphicButton");
  Pass(0.5);
  Tap(StringTable::GetString("CC_OptionsPanel.DoraVez"));
  // Killed with the settings still open, so the change must survive without the screen being
  // closed first.
  KillClientAndStartAgain();
  expectKept(true);
  EXPECT_EQ(CallsOf("setlanguageid"), 1);
}

TEST_F(SavedOptions, FriendsSeeTheLastChosenAvailability) {
  Open();
  server.Fault("operation=SetAvailability&kind=delay&value=300");
  Tap("Friends see you");
  Tap("Friends see you");
  RunUntil([&] { return CallsOf("SetAvailability") == 2; });
  Pass(1);
  EXPECT_TRUE(Reads("Online"));
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->visibility, 1);

  server.Fault("operation=SetAvailability&kind=errorCode&value=1");
  Tap("Friends see you");
  CloseDialog();
  EXPECT_TRUE(Reads("Online")) << "a failed change should keep the previous availability";
}

TEST_F(SavedOptions, UnsentLanguageIsKeptUntilChangedOnAnotherDevice) {
  server.Fault("operation=setlanguageid&kind=status&value=503&times=0");
  Open();
  Tap("Language");
  PressBack();
  CloseDialog();
  // The server refused the new language, so loading the profile again must not bring the old one
  // back.
  const auto reload = LoadProfileCommand::Create(nullptr);
  reload->Run();
  RunUntil([&] { return !reload->IsRunning(); });
  EXPECT_EQ(StringTable::LanguageCode(), "fr");

  KillClientAndStartAgain();
  RawClient otherDevice(server);
  // The fault has to go before the other device sends its language, and the one call counted at
  // the end is that device's.
  server.Post(server.Http() + "/control/clear", "");
  otherDevice.SignIn("Robin", "green18");
  otherDevice.Game(kGameServer, "setlanguageid", R"("languageid":"4")");
  GoHome();
  EXPECT_EQ(StringTable::LanguageCode(), "de");
  EXPECT_EQ(CallsOf("setlanguageid"), 1) << "the client should not send its old language";
}
