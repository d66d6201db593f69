#include "account/SignInScreens.h"
#include "account/signup/DeviceSignUpCommand.h"
#include "app/start/Bootstrap.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/input/PressKey.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/web/WebTransfer.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/RoundTest.h"
#include "player/LoadProfileCommand.h"
#include "shop/gear/GearLogic.h"
#include "social/FriendsLoaderCommand.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using testing::HasSubstr, testing::Not;

TEST_F(SignInScreens, SignInLeadsHomeAndIsRememberedForTheNextStart) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Robin ", "green18");
  RunToHome();
  const std::string cookie = SavedCookie();
  EXPECT_THAT(cookie, HasSubstr("Jex="));
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), cookie);

  Restart();
  RunToHome();
  EXPECT_EQ(CallsOf("AutoLogin"), 1);
  for (const std::string& secret : {std::string("green18"), cookie, Settings::Text("login.androidguid")}) {
    ASSERT_FALSE(secret.empty());
    EXPECT_THAT(*log, Not(HasSubstr(secret)));
  }
}

TEST_F(SignInScreens, TellWhatWentWrongAndLetThePlayerTryAgain) {
  BuildFirstScene();
  Click("signInButton");
  const struct {
    const char *name, *password, *fault, *text;
  } cases[] = {
      {"Robin", "green19", "", "LoginRequest.RavorerUserNotRegistered"},
      {"Nobody", "green18", "", "LoginRequest.RavorerUserNotRegistered"},
      {"Robin", "green", "", "LoginRequest.Login_PasswordInvalid"},
      {"Rob", "green18", "", "LoginRequest.Login_UsernameInvalid"},
      {"robin@zuzu.test", "green18", "", "EmailForUsername"},
      {"Robin", "", "", "SignUpRequest.Signup_DeviceIDNotFound"},
      {"Renzo", "green18", "", "LoginRequest.HasNoPassword"},
      {"Robin", "green18", "operation=Login&kind=errorCode&value=143", "userDisabled"},
      {"Robin", "green18", "operation=Login&kind=status&value=503", "error.text.errorCannotConnectToServer"},
      {"Robin", "green18", "operation=/auth/captcha/&kind=status&value=503", "Unable to acquire a login token."},
      {"Robin", "green18", "operation=/auth/captcha/&kind=drop", "error.text.errorCannotConnectToServer"},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(std::string(one.name) + one.text + one.fault);
    if (*one.fault) server.Fault(one.fault);
    SignInAs(one.name, one.password);
    EXPECT_EQ(Alert(), StringTable::GetExpandedString(one.text));
  }
  EXPECT_EQ(SavedCookie(), "");
  SignInAs("Robin", "green18");
  RunToHome();
}

TEST_F(SignInScreens, FailedAutomaticSignInShowsTheReason) {
  const struct {
    const char *fault, *text;
    bool isKept;
    const char* next = "";
  } cases[] = {
      {"errorCode&value=101", "LoginRequest.CookieRefused", false},
      {"errorCode&value=143", "Account cannot be re-activated", false},
      {"errorCode&value=143", "error.text.serverBusy", true, "operation=/user/deletion/status&kind=status&value=503"},
      {"errorCode&value=1", "LoginRequest.ServerTrouble", true},
      {"status&value=503", "error.text.serverBusy", true},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.fault);
    Settings::SetText("login.cookie", "Jex=old");
    server.Fault(std::string("operation=AutoLogin&kind=") + one.fault);
    if (*one.next) server.Fault(one.next);
    if (&one == cases) {
      BuildFirstScene();
    } else {
      Restart();
    }
    RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>(); });
    const GameObject* dialog = world.Root()->FindInChildren<ErrorDialogPanel>()->gameObject;
    EXPECT_EQ(dialog->FindByName("Message")->Find<Label>()->Text(), StringTable::GetExpandedString(one.text));
    CloseDialog();
    RunUntil([&] { return Seen("signInButton"); });
    EXPECT_EQ(SavedCookie(), one.isKept ? "Jex=old" : "");
  }
}

TEST_F(SignInScreens, WorkAgainAfterARestartDuringSignIn) {
  BuildFirstScene();
  Click("signInButton");
  // Error 107 means an expired session, but there is none yet.
  server.Fault("kind=errorCode&value=107&operation=Login");
  SignInAs("Robin", "green18");
  CloseDialog();
  Click("Button1");
  Click("signInButton");
  SignInAs("Robin", "green18");
  RunToHome();
}

TEST_F(SignInScreens, SignInFailsWhenTheProfileCannotBeLoaded) {
  BuildFirstScene();
  Click("signInButton");
  server.Fault("operation=GetProfile&kind=status&value=503");
  SignInAs("Robin", "green18");
  Click("Button2_2");
  EXPECT_EQ(Alert(), StringTable::GetExpandedString("error.text.errorCannotConnectToServer"));
  EXPECT_EQ(SavedCookie(), "");
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), std::nullopt);
  Click("loginButton");
  RunToHome();

  // The saved sign-in is kept, since the server may only be away for a while.
  const std::string cookie = SavedCookie();
  server.Fault("operation=GetProfile&kind=status&value=503");
  Restart();
  CloseDialog();
  RunUntil([&] { return Seen("signInButton"); });
  EXPECT_EQ(SavedCookie(), cookie);
  Restart();
  RunToHome();
}

TEST_F(SignInScreens, ReopenAnAccountThatWasToBeDeleted) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Sidney", "return7");
  Click("continueButton");
  ExpectNoFurtherWord("confirming the deletion should show no alert");
  SignInAs("Sidney", "return7");
  ClickWhileServerIsAway("reopenButton");
  ExpectNoFurtherWord("no second alert should follow the connection error");
  SignInAs("Sidney", "return7");
  RunUntil([&] { return Seen("reopenButton"); });
  server.Fault("operation=ReactivateAccount&kind=drop&times=0");
  Click("reopenButton");
  CloseDialog();  // the reply is lost, but the account is open again
  RunToHome();
}

TEST_F(SignInScreens, GuestNeedsNoPasswordOnTheSameDevice) {
  BuildFirstScene();
  Click("signInButton");
  SignUpOnThisDevice("Hazel");
  auto& side = OptionsLogic::Options().swingMeterOption;
  side.Set(OptionsLogic::SwingMeterOption::Left);
  SessionLogic::HandleLogout();

  SignInAs("Hazel ", "");  // phone keyboards add a space after a word
  RunUntil([&] { return !SavedCookie().empty(); });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->username, "Hazel");
  EXPECT_EQ(side.Get(), OptionsLogic::SwingMeterOption::Left) << "the same player's options should be kept";
  EXPECT_EQ(Settings::Int("UnbindedPlayer"), 1);
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), SavedCookie());
}

TEST_F(SignInScreens, NextPlayerLoadsTheirOwnApparel) {
  BuildFirstScene();
  for (const auto& [name, password] : {std::pair("Robin", "green18"), {"Alex", "larkclub5"}}) {
    Click("signInButton");
    SignInAs(name, password);
    RunToHome();
    RunUntil([] { return GearLogic::IsGearProgressLoaded(); });
    RunUntil([&] { return Seen("ButtonOptions"); });
    for (int frame = 0; frame < 60; ++frame) world.Step();
    if (!HasFailure()) world.Root()->FindInChildren<TopMainMenuCommand>()->SignOut();
  }
}

TEST_F(SignInScreens, SigningOutStopsLoadingFriends) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Robin", "green18");
  RunToHome();
  RunUntil([&] { return Seen("ButtonOptions") && CallsOf("GetBlockedPlayers") == 1; });
  auto* const menu = world.Root()->FindInChildren<TopMainMenuCommand>();
  ASSERT_TRUE(menu);

  // The reply arrives in the last frame before the player's data is cleared.
  const int calls = CallsOf("GetBuddyList");
  server.Fault("operation=GetBuddyList&kind=delay&value=300&times=2");
  FriendsLoaderCommand::Create(menu, FriendsLoaderCommand::DataType::FriendsAndRequests)->RunAndDestroy();
  RunUntil([&] { return CallsOf("GetBuddyList") == calls + 2; });
  while (WebTransfer::Work(0.01) > 0) continue;
  world.Step();
  menu->SignOut();
  for (int frame = 0; frame < 10; ++frame) world.Step();
  EXPECT_EQ(CallsOf("GetBlockedPlayers"), 1);
}

TEST_F(SignInScreens, ComeBackAfterAnAccountWasDeleted) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Robin", "green18");
  RunToHome();
  for (const char* button : {"ButtonOptions", "accountButton", "deleteAcountButton", "deleteButton"}) Click(button);
  Type("passwordInput", "green18");
  Click("deleteButton");
  Click("okayButton");
  Click("signInButton");
  EXPECT_FALSE(SessionLogic::IsLoggedIn());
  EXPECT_TRUE(SavedCookie().empty());
}

TEST_F(SignInScreens, SpeakTheLanguageThatThePlayerChooses) {
  Settings::Remove("InitialLanugageSelection");
  BuildFirstScene();
  Click("germanToggle");
  EXPECT_EQ(StringTable::LanguageCode(), "de");
  Click("selectButton");
  while (StringTable::LanguageCode() != "fr") Click("buttonSelect");
  Click("signInButton");
  SignInAs("Robin", "green18");
  RunToHome();
  EXPECT_EQ(CallsOf("setlanguageid"), 1);
  EXPECT_EQ(StringTable::LanguageCode(), "fr");
  EXPECT_NE(StringTable::GetString("Goal.Name.FTE_LEVEL_2"), "Goal.Name.FTE_LEVEL_2")
      << "the downloaded texts should have been loaded again";

  const auto elsewhere = New<SetLanguageRequest>();  // as if on another device
  elsewhere->languageId = LanguageId::German;
  Send(elsewhere);
  Finish(LoadProfileCommand::Create(nullptr));
  RunUntil([] { return StringTable::GetString("Goal.Name.FTE_LEVEL_2") == "Erreiche Level 2"; });
}

TEST_F(SignInScreens, SignUpFailsWhenTheDeviceIdCannotBeSaved) {
  BuildFirstScene();
  RunUntil([&] { return Seen("signInButton"); });
  const auto folder = UserFiles::Folder();
  UserFiles::SetFolder("/dev/full/nowhere");
  Settings::Remove(PlayerPrefsKey::AndroidGUID);
  const auto signUp = DeviceSignUpCommand::Create(nullptr, "Nowhere");
  Finish(signUp);
  UserFiles::SetFolder(folder);
  EXPECT_EQ(signUp->signUpErrorData.value().errorMessage, StringTable::GetString("LoginRequest.CannotSaveDevice"));
  EXPECT_EQ(CallsOf("/user"), 0);
}

TEST_F(SignInScreens, FormCanBeFilledAndSentByKeyboard) {
  BuildFirstScene();
  Click("signInButton");
  RunUntil([&] { return TextInput::Selected(); });
  EXPECT_EQ(TextInput::Selected()->gameObject, Seen("golferName"));

  const auto press = [&](KeyCode key) { PressKey(key); };
  Input::InjectText("Robin");
  world.Step();
  press(KeyCode::Tab);
  Input::InjectText("green18");
  world.Step();
  press(KeyCode::Return);
  RunToHome();
}

TEST_F(SignInScreens, BackKeyAsksBeforeQuitting) {
  BuildFirstScene();
  for (int time = 0; time < 2; ++time) {
    RunUntil([&] { return Seen("signInButton") && ApplicationEventManager::PressBackKey(); });
    Click("ButtonCancel");
  }
  Click("signInButton");
  Click("backButton");
  Click("newPlayerButton");
  Click("backButton");
  Click("signInButton");
}

namespace {
struct AnEarlyCertificate {  // not valid yet, as on a device whose clock is slow
  AnEarlyCertificate() { setenv("CERTIFICATE_BEGINS", "40", 1); }
  ~AnEarlyCertificate() { unsetenv("CERTIFICATE_BEGINS"); }
};
struct WrongDeviceClock : AnEarlyCertificate, RoundTest {};
}  // namespace

TEST_F(WrongDeviceClock, CertificateErrorAsksAboutTheDate) {
  BuildFirstScene();
  AwaitText("Is your device’s date right?");
  EXPECT_EQ(CallsOf("EnqueueClient"), 0);
}
