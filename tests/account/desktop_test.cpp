#include "account/SignInScreens.h"
#include "account/care/MyAccountCommand.h"
#include "account/desktop/LoginDesktopCommand.h"
#include "account/desktop/SignInOptionsDesktopCommand.h"
#include "account/desktop/SignInOptionsDesktopPanel.h"
#include "app/start/Bootstrap.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/KeyBindingManager.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/device/Device.h"
#include "engine/input/PressKey.h"
#include "engine/ui/Screen.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/title/SplashPanel.h"
#include "net/SignedInTest.h"
#include "options/OptionsDesktopPanel.h"
#include "options/language/LanguageSelector.h"
#include "options/selectors/OptionSelectorSimpleEntry.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using testing::HasSubstr, testing::Not;

namespace {
// The client as it is built for large displays.
struct DesktopScreens : SignInScreens {
  QuietScreen screen{world};

  DesktopScreens() { Device::SetDesktop(true); }
  void Show(const std::string& name) { screen.Photograph("desktop " + name); }
  void SignInAs(const std::string& name, const std::string& password) {
    Type("golferNameInput", name);
    Type("passwordInput", password);
    Click("signInButton");
  }
  void PressKeyOnceSeen(KeyCode key) {
    for (int frame = 0; frame < 10; ++frame) world.Step(0.05);  // a screen that has just opened ignores keys
    PressKey(key);
  }
  std::string Message(const std::string& name) { return Seen(name) ? Seen(name)->Find<Label>()->Text() : ""; }
  void WaitForSignIn() {
    RunUntil([&] { return PlayerLogic::CurrentPlayer() && !world.Root()->FindInChildren<LoginDesktopCommand>(); });
  }
  void WaitForSettings() {
    RunUntil([&] { return !world.Root()->FindInChildren<SignInOptionsDesktopCommand>(); });
  }
  OptionSelectorSimpleEntry* Row(const std::string& name) {
    for (const auto* label : world.Root()->FindAllInChildren<Label>()) {
      if (label->Text() != name) continue;
      if (auto* row = label->gameObject->FindInParents<OptionSelectorSimpleEntry>()) return row;
    }
    throw std::out_of_range(name);
  }
  void Next(const std::string& row) { UiInput::Click(Row(row)->gameObject->FindByName("rightArrow")); }
};
using StringTable::GetExpandedString;
}  // namespace

TEST_F(DesktopScreens, SignInLeadsHomeAndIsRememberedForTheNextStart) {
  BuildFirstScene();
  RunUntil([&] { return world.Root()->FindInChildren<SplashPanel>(); });
  Show("splash");
  RunUntil([&] { return Seen("newPlayerButton"); });
  EXPECT_FALSE(world.Root()->FindInChildren<SplashPanel>());
  Click("languageDropDown");
  Show("languages");
  ApplicationEventManager::PressBackKey();
  EXPECT_FALSE(Seen("languageDropdownSection"));
  Click("signInButton");

  Click("fakeSignInButton");
  EXPECT_EQ(Message("errorMessage"), GetExpandedString("SignUpRequest.required.username"));
  Type("golferNameInput", "Robin");
  PressKey(KeyCode::Return);
  Click("fakeSignInButton");
  EXPECT_EQ(Message("errorMessage"), GetExpandedString("SignUpRequest.required.password"));
  SignInAs("Robin", "green19");
  RunUntil([&] { return !Message("errorMessage").empty(); });
  EXPECT_EQ(Message("errorMessage"), GetExpandedString("LoginRequest.RavorerUserNotRegistered"));
  Click("showHidePasswordButton");
  EXPECT_FALSE(Seen("passwordInput")->Find<TextInput>()->IsMasked());
  Show("sign-in");
  Type("passwordInput", "green18");
  PressKey(KeyCode::Return);
  RunToHome();
  EXPECT_EQ(CallsOf("setlanguageid"), 0) << "the language should be sent only if the player has chosen one";
  EXPECT_THAT(*log, Not(HasSubstr("green18")));

  Restart();
  RunToHome();
  EXPECT_EQ(CallsOf("AutoLogin"), 1);
  Show("home");
}

TEST_F(DesktopScreens, NewAccountCanSignInWithItsPassword) {
  BuildFirstScene();
  Click("languageDropDown");
  RunUntil([&] { return Seen("languageDropdownSection"); });
  for (const auto* entry : world.Root()->FindAllInChildren<LanguageSelector>()) {
    if (entry->LanguageDef().languageId == LanguageId::French) UiInput::Click(entry->gameObject);
  }
  RunUntil([] { return StringTable::LanguageCode() == "fr"; });
  Click("newPlayerButton");

  Click("fakeCreateAccountButton");
  for (const char* line : {"userNameError", "emailError", "confirmEmailError", "passwordError"}) {
    EXPECT_NE(Message(line), "") << line;
  }
  Show("sign-up");
  Type("displayNameInput", "willow@zuzu.test");
  Type("emailInput", "robin@example.test");
  Type("confirmEmailInput", "robin@example.com");
  Type("passwordInput", "short");
  Click("createAccountButton");
  EXPECT_EQ(Message("userNameError"), GetExpandedString("EmailForUsername"));
  EXPECT_EQ(Message("emailError"), "");
  EXPECT_EQ(Message("confirmEmailError"), GetExpandedString("SignUpRequest.matchingEmail"));
  EXPECT_EQ(Message("passwordError"), GetExpandedString("SignUpRequest.Signup_PasswordInvalid"));
  EXPECT_EQ(CallsOf("/user"), 0);

  Type("displayNameInput", "Robin");
  Type("confirmEmailInput", "robin@example.test");
  Type("passwordInput", "acorn55");
  for (int frame = 0; frame < 20; ++frame) world.Step(0.05);
  UiInput::Select(Seen("createAccountButton"));
  PressKey(KeyCode::Return);
  RunUntil([&] { return !Message("userNameError").empty(); });
  EXPECT_EQ(Seen("displayNameInput")->Find<TextInput>()->Value(), "Robin2");
  for (int frame = 0; frame < 10; ++frame) world.Step(0.05);
  PressKey(KeyCode::Return);
  world.Step();
  EXPECT_NE(Message("userNameError"), "") << "a key press should not accept a name that has just been suggested";
  Click("createAccountButton");
  RunUntil([&] { return !Message("emailError").empty(); });
  EXPECT_EQ(Message("emailError"), GetExpandedString("SignUpRequest.Signup_EmailInUse"));
  Type("emailInput", "willow@example.test");
  Type("confirmEmailInput", "willow@example.test");
  Click("createAccountButton");
  WaitForSignIn();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->prefferedLanguage, LanguageId::French);
  EXPECT_EQ(LocalizationLogic::savedLanguageCode(), "fr") << "the next start should use the chosen language";
  EXPECT_EQ(CallsOf("setlanguageid"), 1);
  EXPECT_EQ(Settings::Int("UnbindedPlayer"), 0);

  SessionLogic::HandleLogout();
  Restart();
  Click("signInButton");
  SignInAs("Robin2", "acorn55");
  WaitForSignIn();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->email, "willow@example.test");
}

TEST_F(DesktopScreens, LeadBackToTheEntranceByEscape) {
  BuildFirstScene();
  for (const char* button : {"signInButton", "newPlayerButton"}) {
    Click(button);
    Type("passwordInput", "green18");
    PressKeyOnceSeen(KeyCode::Escape);
    RunUntil([&] { return Seen("languageDropDown") && !Seen("passwordInput"); });
  }
  Click("signInButton");
  Click("forgotPassword");
  RunUntil([&] { return Seen("sendEmailButton"); });
  PressKeyOnceSeen(KeyCode::Escape);
  RunUntil([&] { return Seen("passwordInput"); });
}

TEST_F(DesktopScreens, LetterKeyForBackIsIgnoredWhileTyping) {
  BuildFirstScene();
  KeyBindingManager::BindKeyCode(KeyBindingManager::Actions::Close, KeyCode::O);
  Click("signInButton");
  Type("golferNameInput", "R");
  PressKeyOnceSeen(KeyCode::O);
  world.Step(1);
  EXPECT_TRUE(Seen("golferNameInput"));
  TextInput::Selected()->Deselect();
  PressKeyOnceSeen(KeyCode::O);
  RunUntil([&] { return Seen("languageDropDown"); });
}

TEST_F(DesktopScreens, ForgottenPasswordFormSendsAnEmail) {
  BuildFirstScene();
  Click("signInButton");
  Click("forgotPassword");
  Type("userNameInput", "Robin");
  Click("sendEmailButton");
  CloseDialog();
  Type("emailInput", "nobody@example.test");
  Click("sendEmailButton");
  Click("Button_Close");
  EXPECT_FALSE(Seen("emailSentSection"));
  Type("emailInput", "robin@example.test");
  Click("sendEmailButton");
  Click("Button_Close");
  EXPECT_TRUE(Seen("emailSentSection"));
  Show("forgotten password");
  Click("signIn");

  Click("forgotPassword");
  Type("emailInput", "morgan@example.test");
  Type("userNameInput", "Morgan");  // has no saved address
  Click("sendEmailButton");
  CloseDialog();
  Click("forgotPassword");
  server.Fault("operation=/user/forgotpassword&kind=status&value=500");
  Type("emailInput", "robin@example.test");
  Click("sendEmailButton");
  CloseDialog();
  Click("signUp");
  Click("newPlayerButton");
}

TEST_F(DesktopScreens, NewResolutionIsKeptOnlyAfterConfirmation) {
  using OptionsLogic::Options;
  BuildFirstScene();
  Click("buttonOptionsDesktop");
  RunUntil([&] { return Seen("saveAndCloseButton"); });
  Show("settings before the sign-in");
  const std::string resolution = StringTable::GetString("CC_OptionsPanel.Resolution");
  const auto shown = [&] { return Row(resolution)->gameObject->FindByName("valuelabel")->Find<Label>()->Text(); };
  RunUntil([&] { return shown() == "667x375"; });  // the window's own size, which isn't in the list
  screen.graphics.SetSize(700, 400);               // dragged at its corner
  RunUntil([&] { return shown() == "700x400"; });
  EXPECT_FALSE(world.Root()->FindInChildren<SignInOptionsDesktopPanel>()->HasNewDisplay());
  const int before = Options().screenResolution.Get();
  Next(resolution);
  EXPECT_EQ(shown(), "1024x768");
  Next(StringTable::GetString("CC_OptionsPanel.Shadows"));
  const bool hadShadows = Options().shadowsEnabled.Get();
  Click("saveAndCloseButton");
  RunUntil([&] { return Seen("keepButton"); });
  Show("keep the display");
  WaitForSettings();  // the question times out
  EXPECT_EQ(Options().screenResolution.Get(), before);
  EXPECT_FALSE(Settings::Has("screen.customScreenWidth"));
  EXPECT_NE(Options().shadowsEnabled.Get(), hadShadows);

  Click("buttonOptionsDesktop");
  RunUntil([&] { return shown() == "700x400"; });
  Next(resolution);
  PressKeyOnceSeen(KeyCode::Escape);  // Escape saves, too
  Click("keepButton");
  WaitForSettings();
  EXPECT_EQ(Screen::Width(), 1024);
  EXPECT_EQ(Options().screenResolution.Get(), 0);
  EXPECT_TRUE(Settings::Has("screen.customScreenWidth"));
  Click("buttonQuitApp");
  Click("ButtonCancel");
  Click("signInButton");
}

TEST_F(DesktopScreens, ForgetACookieThatTheServerRefuses) {
  for (const bool isKept : {true, false}) {
    Settings::SetText("login.cookie", "Jex=old");
    server.Fault(std::string("operation=AutoLogin&kind=errorCode&value=") + (isKept ? "1" : "101"));
    if (isKept) {
      BuildFirstScene();
    } else {
      Restart();
    }
    CloseDialog();
    RunUntil([&] { return Seen("newPlayerButton"); });
    EXPECT_EQ(SavedCookie(), isKept ? "Jex=old" : "");
  }
}

TEST_F(DesktopScreens, OptionsButtonOpensTheDesktopSettings) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Robin", "green18");
  RunToHome();
  Settings::SetInt("UnbindedPlayer", 1);
  Click("ButtonOptions");
  RunUntil([&] { return world.Root()->FindInChildren<OptionsDesktopPanel>(); });
  Show("settings");
  Click("accountButton");
  Show("account");
  EXPECT_FALSE(Seen("saveButton"));
  EXPECT_TRUE(Seen("changePasswordButton"));
  Click("logoutButton");
  EXPECT_FALSE(Seen("checkBox"));
  Click("confirmButton");
  RunUntil([&] { return Seen("newPlayerButton"); });
}

TEST_F(DesktopScreens, TextsSayClickInsteadOfTap) {
  BuildFirstScene();
  KeyBindingManager::BindKeyCode(KeyBindingManager::Actions::Close, KeyCode::X);
  Click("buttonOptionsDesktop");
  EXPECT_EQ(ZuzuStrings::TapOrClick("{1} here, {0} there"), "Click here, click there");
  PressKeyOnceSeen(KeyCode::X);
  WaitForSettings();
}

namespace {
struct MyAccount : SignedInScreenTest {};
}  // namespace

TEST_F(MyAccount, ReportsTheSelectedButton) {
  using enum MyAccountCommand::SelectionType;
  std::vector<MyAccountCommand::SelectionType> selected;
  const auto screen = MyAccountCommand::Create(nullptr);
  screen->onSelection.Add(screen, [&](MyAccountCommand::SelectionType type) { selected.push_back(type); });
  screen->Run();
  Photograph("my account");
  for (const char* button : {"Button_Feedback", "Button_TermsAndPrivacy", "Button_Close"}) {
    EXPECT_TRUE(screen->IsRunning());
    UiInput::Click(world.Root()->FindByName(button));
    world.Step();
  }
  EXPECT_EQ(selected, (std::vector{Feedback, TermsAndPrivacy, Closed}));
  EXPECT_FALSE(screen->IsRunning());
}
