#include "account/LoginCommand.h"
#include "account/SignInScreens.h"
#include "account/care/DeleteAccountCommand.h"
#include "account/care/SaveAccountPromptCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/signup/DeviceSignUpCommand.h"
#include "app/start/Bootstrap.h"
#include "engine/files/Settings.h"
#include "menu/header/HeaderCommand.h"
#include "net/LostLine.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
// Recovering, saving and deleting accounts.
struct AccountCare : SignInScreens {
  void RunToSignIn() {
    BuildFirstScene();
    Click("signInButton");
  }
  void SignOff() {
    SessionLogic::HandleLogout();
    Restart();
    Click("signInButton");
  }
  void ExpectText(const char* name, const char* key) {
    SCOPED_TRACE(key);
    RunUntil([&] { return Seen(name) && Seen(name)->Find<Label>()->Text() == StringTable::GetExpandedString(key); });
  }
  void RunToScreenWith(const char* name) {
    RunUntil([&] { return Seen(name); });
  }
};

// A social network on which every sign-in succeeds.
struct Network final : SocialNetworkClient {
  void Login(const std::vector<std::string>&, std::function<void(const LoginAnswer&)> done) override {
    isSignedIn = true;
    done({true, {}, {}});
  }
  void Logout() override { isSignedIn = false; }
  std::optional<std::string> AccessToken() const override {
    return isSignedIn ? std::optional<std::string>("token") : std::nullopt;
  }
  std::vector<std::string> Permissions() const override { return {"email", "public_profile"}; }
  void GraphRequest(const std::string&, std::function<void(const std::optional<Texts>&)> done) override {
    done(Texts{{"id", "77"}, {"first_name", "Ann"}, {"last_name", "Lee"}});
  }
  std::string GraphAddress() const override { return "https://graph.test"; }
  void LogEvent(const std::string&, const Texts&) override {}

  bool isSignedIn = false;
};
}  // namespace

TEST_F(AccountCare, RecoveryScreensOpenAndLeadBackToSignIn) {
  RunToSignIn();
  Click("recoverAccountButton");
  Click("anotherDeviceButton");  // this device has no account
  Click("okButton");
  Click("recoverPasswordButton");
  RunToScreenWith("emailInput");
  Click("backButton");
  RunToScreenWith("recoverAccountButton");
  Click("backButton");
  RunToScreenWith("golferName");
}

TEST_F(AccountCare, RecoveredGuestSignsInWithANewPassword) {
  BuildFirstScene();
  RunToScreenWith("signInButton");
  SignUpOnThisDevice("Hazel");
  SignOff();
  Click("recoverAccountButton");
  EXPECT_EQ(TextOf("foundName"), "Hazel");
  Type("emailInput", "hazel");
  Type("passwordInput", "birdie7");
  Click("recoverAccountButton");
  ExpectText("Message", "SignUpRequest.Signup_EmailInvalid");
  Type("emailInput", "hazel@example.test");
  Type("passwordInput", "birdie 7");
  Click("recoverAccountButton");
  ExpectText("Message", "SignUpRequest.Signup_PasswordInvalid");
  Type("passwordInput", "birdie7");
  server.Fault("operation=Login&kind=errorCode&value=143");
  Click("recoverAccountButton");
  ExpectText("alertMessage", "userDisabled");
  SignInAs("Hazel", "birdie7");
  RunToHome();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->username, "Hazel");
}

TEST_F(AccountCare, ForgottenPasswordFormReportsEachOutcome) {
  RunToSignIn();
  const struct {
    const char *email, *name, *answer, *title;
  } cases[] = {
      {"robin", "", "Button1", "ForgotPasswordRecoverPassword"},
      {"nobody@example.test", "", "Button_Close", "ForgotPasswordFailedPopupTitle"},
      {"robin@example.test", "", "Button_Close", "ForgotPasswordPopupTitle"},
  };
  Click("recoverPasswordButton");
  for (const auto& one : cases) {
    SCOPED_TRACE(one.email);
    Type("emailInput", one.email);
    Click("recoverButton");
    ExpectText(one.answer == std::string("Button1") ? "Title" : "title", one.title);
    Click(one.answer);
  }
  // Sidney's account has no email address, so the screen offers a new account.
  Click("recoverPasswordButton");
  Type("emailInput", "sidney@example.test");
  Type("usernameInput", "Sidney");
  Click("recoverButton");
  Click("newAccountButton");
}

TEST_F(AccountCare, AGuestSavesTheAccount) {
  BuildFirstScene();
  RunToScreenWith("signInButton");
  SignUpOnThisDevice("Hazel");
  PollGameServerEventsCommand::Init();
  const auto header = HeaderCommand::Create(nullptr);
  header->Run();
  const auto balances = HeaderCommand::TemplateCurrency();
  balances->mode = HeaderMode::Main;
  header->CreateHandle(balances);
  RunToScreenWith("sharedContents");
  const auto prompt = SaveAccountPromptCommand::Create(nullptr, SaveAccountPromptCommand::DialogVariation::Default);
  prompt->Run();
  Click("Button_Yes");
  RunToScreenWith("saveButton");
  RunUntil([&] { return !Seen("sharedContents"); });  // this header covers the form's back button
  Click("backButton");
  RunToScreenWith("sharedContents");
  Click("Button_Yes");
  Click("whySaveButton");
  Click("okButton");
  RunUntil([&] { return !Seen("okButton"); });
  const struct {
    const char *email, *password, *text;
  } cases[] = {{"hazel", "birdie7", "SignUpRequest.Signup_EmailInvalid"},
               {"hazel@example.test", "abc", "SignUpRequest.Signup_PasswordInvalid"},
               {"robin@example.test", "birdie7", "SignUpRequest.Signup_EmailInUse"}};
  for (const auto& one : cases) {
    Type("emailInput", one.email);
    Type("passwordInput", one.password);
    Click("saveButton");
    ExpectText("Message", one.text);
  }
  const std::int64_t credits = PlayerLogic::CurrentPlayer()->credits;
  const std::string longPassword = "birdie7birdie";
  Type("emailInput", "hazel@example.test");
  Type("passwordInput", longPassword);
  Click("saveButton");
  RunUntil([&] { return !prompt->IsRunning(); });
  EXPECT_FALSE(Settings::Has("UnbindedPlayer"));
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->email, "hazel@example.test");
  const std::int64_t promised = credits + 100;  // the reward that the form promises
  RunUntil([&] {
    const GameObject* wallet = Seen("ButtonHardCurrency");
    return wallet && wallet->FindInChildren<Label>()->Text() == ToText(promised);
  });
  SignOff();
  SignInAs("Hazel", "");  // worked until the account got a password
  ExpectText("alertMessage", "LoginRequest.HasPassword");
  SignInAs("Hazel", longPassword);
  RunToHome();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, promised);

  const auto again = SaveAccountPromptCommand::Create(nullptr, SaveAccountPromptCommand::DialogVariation::Default);
  again->Run();
  EXPECT_FALSE(again->IsRunning());
}

TEST_F(AccountCare, NewPlayerReplacesAGuestOnlyAfterConfirmation) {
  BuildFirstScene();
  RunToScreenWith("signInButton");
  SignUpOnThisDevice("Hazel");
  OptionsLogic::OptionsTable& options = OptionsLogic::Options();
  options.swingMeterOption.Set(OptionsLogic::SwingMeterOption::Left);
  options.onlineAvailability.Set(false);
  SignOff();
  for (const bool isSure : {false, true}) {
    const auto signUp = DeviceSignUpCommand::Create(nullptr, "Marten");
    signUp->Run();
    RunToScreenWith("ButtonCancel");
    EXPECT_THAT(TextOf("Message"), testing::HasSubstr("Hazel")) << "the warning should name the guest";
    Click(isSure ? "ButtonConfirm" : "ButtonCancel");
    RunUntil([&] { return !signUp->IsRunning(); });
    if (isSure) break;
    EXPECT_TRUE(signUp->signUpErrorData && signUp->signUpErrorData->isCalledOff);
    SignUpOnThisDevice("Hazel");  // her account still exists
    SignOff();
  }
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->username, "Marten");
  EXPECT_TRUE(OptionsLogic::IsSwingMeterPositionRight() && options.onlineAvailability.Get())
      << "the former player's options should be reset";
  SignOff();
  const auto taken = DeviceSignUpCommand::Create(nullptr, "robin");
  taken->Run();
  RunUntil([&] { return !taken->IsRunning(); });  // no question: the name is taken
  EXPECT_EQ(taken->signUpErrorData->suggestedUserName, "robin2");
  SignUpOnThisDevice("Marten");
}

TEST_F(AccountCare, RefusedNewPlayerSeesErrorAndIsNotSignedIn) {
  BuildFirstScene();
  Click("newPlayerButton");
  Type("nameInput", "Marten");
  server.Fault("operation=AutoLogin&kind=errorCode&value=143");
  Click("nextButton");
  ExpectText("alertMessage", "userDisabled");
  EXPECT_FALSE(SessionLogic::IsLoggedIn());
}

TEST_F(AccountCare, DeletingAnAccountNeedsTheRightPassword) {
  RunToSignIn();
  SignInAs("Robin", "green18");
  RunToHome();
  for (const char* password : {"green19", "green18"}) {
    const auto deletion = DeleteAccountCommand::Create(nullptr);
    deletion->Run();
    Click("deleteButton");
    Type("passwordInput", password);
    server.Fault("operation=/user/deletion/request&kind=hold");
    Click("deleteButton");
    RunUntil([&] { return world.Root()->FindInChildren<ProgressPanel>() && CallsOf("/user/deletion/request") > 0; });
    for (int frame = 0; frame < 20; ++frame) world.Step(0.1);
    EXPECT_FALSE(Seen("ButtonCancel")) << "the player should not be able to cancel a request that was sent";
    server.Post(server.Http() + "/control/release", "");
    if (password == std::string("green19")) {
      CloseDialog();
      ExpectText("passwordError", "AgeVerificationPanel.error2");
      Click("cancelButton");
    } else {
      Click("okayButton");
    }
    RunUntil([&] { return !deletion->IsRunning(); });
    EXPECT_EQ(deletion->result == DeleteAccountCommand::CommandResult::DeleteAccount,
              password == std::string("green18"));
    deletion->Destroy();
    world.Step();
  }
}

TEST_F(AccountCare, GuestConfirmsDeletionByWordAndCanReopenTheAccount) {
  BuildFirstScene();
  RunToScreenWith("signInButton");
  SignUpOnThisDevice("Hazel");
  const auto deletion = DeleteAccountCommand::Create(nullptr);
  deletion->Run();
  Click("deleteButton");
  Click("deleteButton");
  ExpectText("passwordError", "Account.Confirm.Mismatch");
  Type("passwordInput", StringTable::GetExpandedString("Generic.Confirm"));
  server.Fault("operation=/user/deletion/request&kind=drop&times=0");
  Click("deleteButton");
  CloseDialog();
  Click("okayButton");  // the reply is lost, but the request has been carried out
  RunUntil([&] { return !deletion->IsRunning(); });
  SessionLogic::HandleLogout();
  Restart();

  Click("signInButton");
  SignInAs("Hazel", "");
  ClickWhileServerIsAway("reopenButton");
  ExpectNoFurtherWord("no second alert should follow the connection error");
  SignInAs("Hazel", "");
  RunUntil([&] { return Seen("reopenButton"); });
  std::optional<LostLine> cut(std::in_place);
  Click("reopenButton");
  Click("ButtonCancel");
  ExpectNoFurtherWord("cancelling should show no alert");
  cut.reset();
  SignInAs("Hazel", "");
  RunUntil([&] { return Seen("reopenButton"); });
  server.Fault("operation=/user/deletion/revoke&kind=drop&times=0");
  server.Fault("operation=/user/deletion/status&kind=drop&times=0");
  Click("reopenButton");
  CloseDialog();
  CloseDialog();  // both replies are lost, but the account is open again
  RunUntil([&] { return PlayerLogic::CurrentPlayer() != nullptr; });
  ASSERT_TRUE(PlayerLogic::CurrentPlayer());
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->username, "Hazel");
}

TEST_F(AccountCare, GuestSavesTheAccountWithASocialNetwork) {
  BuildFirstScene();
  RunToScreenWith("signInButton");
  SignUpOnThisDevice("Hazel");
  const auto run = [&](const char* button) {
    const auto login = LoginCommand::Create(nullptr, true, false);
    login->Run();
    RunToScreenWith("saveButton");
    MobileConfigVars vars = MobileConfigRepository::Vars();
    vars.socialNetwork.socialLogin = true;
    MobileConfigRepository::Add(vars);
    Click("backButton");
    RunUntil([&] { return !login->IsRunning(); });
    login->Destroy();
    world.Step();
    const auto again = LoginCommand::Create(nullptr, true, false);
    again->Run();
    Click("saveFacebookButton");
    Click(button);
    return again;
  };
  const auto unavailable = run("Button1");
  RunToScreenWith("saveButton");
  Click("backButton");
  RunUntil([&] { return !unavailable->IsRunning(); });
  EXPECT_EQ(unavailable->logoffResult, LoginCommand::LogUserResult::CANCELLED);
  unavailable->Destroy();
  world.Step();

  FacebookManager::SetClient(std::make_shared<Network>());
  server.Fault("operation=/user/upgradedevice&kind=apiError&value=User_EmailInUse");
  const auto saved = run("signUpFBButton");
  CloseDialog();
  ExpectText("userMessage", "SignUpRequest.Signup_EmailInUse");
  Click("signUpFBButton");
  Click("ButtonCancel");  // keeps the game's picture instead of the network's
  RunUntil([&] { return !saved->IsRunning(); });
  EXPECT_EQ(saved->result, LoginCommand::Result::Success);
  EXPECT_EQ(Settings::Int("UnbindedPlayer"), 0);
}
