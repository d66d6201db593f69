#include <gmock/gmock.h>

#include "account/LoginLogic.h"
#include "core/app/Bootstrap.h"
#include "core/app/RestartApplicationCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/object/Log.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextInput.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "net/OnlineTest.h"
#include "net/api/account/GetCaptchaTokenRequest.h"
#include "net/api/account/SignUpRequest.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/ZazUrazRequestHandler.h"
#include "ui/dialogs/ErrorDialogPanel.h"

using testing::HasSubstr, testing::Not;

namespace {
// The whole client from its start, played by clicks and keys.
struct SignInScreens : OnlineTest {
  const std::shared_ptr<std::string> log = std::make_shared<std::string>();  // outlives this with the world

  SignInScreens() {
    OnLogLine().Add(world.Root(), [log = log](const LogLine& line) { *log += line.text + '\n'; });
    Settings::SetInt("InitialLanugageSelection", 1);
  }
  GameObject* Seen(const char* name) {
    GameObject* found = world.Root()->FindByName(name);
    return found && found->IsActiveInTree() && !found->IsMarked() ? found : nullptr;
  }
  // With a finger: nothing may lie over it.
  void Click(const char* name) {
    Vector2 pixel{0, 0};
    RunUntil([&] {
      const GameObject* found = Seen(name);
      if (!found || !found->Find<Widget>()) return false;
      const auto corners = found->Find<Widget>()->WorldCorners();
      const Vector3 middle = UiCamera::FindForLayer(found->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f);
      pixel = {middle.x, middle.y};
      return UiInput::At(pixel) == found;
    });
    Input::InjectTouch(0, Touch::Phase::Began, pixel);
    world.Step();
    Input::InjectTouch(0, Touch::Phase::Ended, pixel);
    for (int frame = 0; frame < 3; ++frame) world.Step();
  }
  void Type(const char* field, const std::string& text) {
    RunUntil([&] { return Seen(field); });
    auto* input = Seen(field)->Find<TextInput>();
    input->SetValue("");
    input->Select();
    Input::InjectText(text);
    world.Step();
    EXPECT_EQ(input->Value(), text);
  }
  void SignInAs(const std::string& name, const std::string& password) {
    Type("golferName", name);
    Type("password", password);
    Click("loginButton");
  }
  void RunToHome() {
    RunUntil([&] { return world.Root()->FindInChildren<TopMainMenuCommand>(); });
  }
  std::string Alert() {
    RunUntil([&] { return Seen("alertInfo"); });
    return Seen("alertMessage") ? Seen("alertMessage")->Find<Label>()->Text() : "";
  }
  std::string SavedCookie() { return Settings::Text("login.cookie"); }
  void Restart() {
    RestartApplicationCommand::Create(nullptr)->Run();
    RunUntil([&] { return !world.Root()->FindInChildren<TopMainMenuCommand>(); });
  }
};
}  // namespace

TEST_F(SignInScreens, LeadHomeAndTheNextStartGoesThereByItself) {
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
      {"Robin", "green18", "operation=Login&kind=errorCode&value=143", "userDisabled"},
      {"Robin", "green18", "operation=Login&kind=status&value=503", "error.text.errorCannotConnectToServer"},
      {"Robin", "green18", "operation=/auth/captcha/&kind=status&value=503", "Unable to acquire a login token."},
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

TEST_F(SignInScreens, FollowACookieThatTheServerRefuses) {
  const struct {
    const char *fault, *text;
    bool isKept;
  } cases[] = {
      {"errorCode&value=101", "LoginRequest.CookieRefused", false},
      {"errorCode&value=143", "Account cannot be re-activated", false},
      {"status&value=503", "error.text.serverBusy", true},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.fault);
    Settings::SetText("login.cookie", "Jex=old");
    server.Fault(std::string("operation=AutoLogin&kind=") + one.fault);
    if (&one == cases) {
      BuildFirstScene();
    } else {
      Restart();
    }
    RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>(); });
    const GameObject* dialog = world.Root()->FindInChildren<ErrorDialogPanel>()->gameObject;
    EXPECT_EQ(dialog->FindByName("Message")->Find<Label>()->Text(), StringTable::GetExpandedString(one.text));
    Click(Seen("Button1") ? "Button1" : "Button2_2");
    RunUntil([&] { return Seen("signInButton"); });
    EXPECT_EQ(SavedCookie(), one.isKept ? "Jex=old" : "");
  }
}

TEST_F(SignInScreens, SignOutAgainWithoutAProfile) {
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
}

TEST_F(SignInScreens, ReopenAnAccountThatWasToBeDeleted) {
  BuildFirstScene();
  Click("signInButton");
  SignInAs("Sidney", "return7");
  Click("continueButton");
  EXPECT_EQ(Alert(), StringTable::GetExpandedString("userDisabled"));
  SignInAs("Sidney", "return7");
  Click("reopenButton");
  RunToHome();
}

TEST_F(SignInScreens, AskForNoPasswordOnTheDeviceThatThePlayerBeganOn) {
  BuildFirstScene();
  Click("signInButton");
  const std::string deviceId = LoginLogic::GetDeviceID();
  const auto captcha = New<GetCaptchaTokenRequest>("Hazel");
  Send(captcha);
  const auto signUp = New<SignUpRequest>();
  signUp->username = "Hazel";
  signUp->provider = "Google";
  signUp->providerApp = "GoogleDevice";
  signUp->providerToken = ZazUrazRequestHandler::DevicePassword(deviceId, "Hazel").value();
  signUp->deviceId = deviceId;
  signUp->captcha = ZazUrazRequestHandler::ProcessCaptchaToken(captcha->token, deviceId).value();
  Send(signUp);
  ASSERT_EQ(signUp->state, Request::State::Ok) << signUp->debugMessage;

  SignInAs("Hazel", "");
  RunUntil([&] { return !SavedCookie().empty(); });
  EXPECT_EQ(SessionLogic::ActivePlayer()->username, "Hazel");
  EXPECT_EQ(Settings::Int("UnbindedPlayer"), 1);
  EXPECT_EQ(RavorerRequestHandler::Instance().cookies.Get("Jex"), SavedCookie());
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
}

TEST_F(SignInScreens, AskBeforeThePlayerLeaves) {
  BuildFirstScene();
  for (int time = 0; time < 2; ++time) {
    RunUntil([&] {
      using enum ApplicationEventManager::DeviceKeyEvent;
      return Seen("signInButton") && ApplicationEventManager::onDeviceBack->Offer(Handled);
    });
    Click("ButtonCancel");
  }
  Click("signInButton");
  Click("backButton");
  Click("newPlayerButton");
  Click("signInButton");
}
