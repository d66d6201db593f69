#include "account/SignInScreens.h"
#include "account/care/SignInSaveAccountCommand.h"
#include "account/networks/AppleLoginCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "app/start/Bootstrap.h"
#include "engine/files/Settings.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace {
// A platform's sign-in with replies that the test sets.
struct Platform final : AppleSignInClient {
  bool IsSupported() const override { return true; }
  void GetCredentialState(const std::string&, std::function<void(CredentialState)> done) override {
    done(CredentialState::Authorized);
  }
  void QuickLogin(WhenAnswered done) override { done(quick); }
  void LoginWithAppleId(WhenAnswered done) override {
    ++asked;
    done(answer);
  }
  Answer quick, answer;
  int asked = 0;
};

struct OtherIdentity : SignInScreens {
  const std::shared_ptr<Platform> platform = std::make_shared<Platform>();
  void Arrive() {
    AppleSignInClient::SetClient(platform);
    BuildFirstScene();
    Click("signInButton");
  }
  void Answer(const std::string& userId) {
    platform->answer = {AppleSignInClient::Credential{.userId = userId, .identityToken = "token of " + userId}};
  }
};
using enum AppleLoginCommand::ResultEnum;
}  // namespace

TEST_F(OtherIdentity, SignInEndsAtOnceOnUnsupportedPlatforms) {
  const auto login = AppleLoginCommand::Create(nullptr);
  login->Run();
  EXPECT_FALSE(login->IsRunning());
  EXPECT_EQ(login->result, APPLE_LOGIN_INIT);
}

TEST_F(OtherIdentity, UnknownIdentityIsOfferedANewAccount) {
  Arrive();
  Answer("ann");
  Click("appleSignInButton");
  Click("newAccountButton");
  RunUntil([&] { return !Seen("newAccountButton"); });
  EXPECT_EQ(platform->asked, 1);
  EXPECT_EQ(Settings::Text("AppleUserId"), "ann");
}

TEST_F(OtherIdentity, GuestLinksAnIdentityAndLaterSignsInWithIt) {
  BuildFirstScene();
  RunUntil([&] { return Seen("signInButton"); });
  SignUpOnThisDevice("Hazel");
  AppleSignInClient::SetClient(platform);
  Answer("hazel");
  const auto bars = CreateLoginNavPanel();
  const auto saving = SignInSaveAccountCommand::Create(nullptr, bars, false);
  saving->Run();
  Click("saveAppleButton");
  RunUntil([&] { return !saving->IsRunning(); });
  EXPECT_EQ(saving->result, SignInSaveAccountCommand::CommandResult::Saved);
  saving->Destroy();
  bars->Destroy();

  SessionLogic::HandleLogout();
  Restart();
  Click("signInButton");
  platform->quick = platform->answer;
  Click("appleSignInButton");
  RunToHome();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->username, "Hazel");
  EXPECT_EQ(platform->asked, 1) << "the second sign-in should not ask the player again";
}

TEST_F(OtherIdentity, CancellingReturnsToTheSignInScreen) {
  Arrive();
  platform->answer.authorizationError = AppleSignInClient::kCanceledByPlayer;
  RunUntil([&] { return Seen("golferName"); });
  const Weak<GameObject> firstScreen = Seen("golferName");
  Click("appleSignInButton");
  RunUntil([&] { return !firstScreen; });
  SignInAs("Robin", "green18");
  RunToHome();
}
