#include "account/SignInScreens.h"

#include "account/care/ReactivateAccountCommand.h"
#include "account/signup/DeviceSignUpCommand.h"
#include "core/app/RestartApplicationCommand.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "net/errors/ErrorDialogPanel.h"
#include "tutorial/covers/FTETitlePanel.h"
#include "ui/BasePanel.h"

SignInScreens::SignInScreens() {
  OnLogLine().Add(world.Root(), [log = log](const LogLine& line) { *log += line.text + '\n'; });
  Settings::SetInt("InitialLanugageSelection", 1);
}

SignInScreens::~SignInScreens() {
  const std::size_t shown = 2000;  // characters from the end of the log
  if (HasFailure()) std::cerr << log->substr(log->size() - std::min(shown, log->size()));
}

GameObject* SignInScreens::Seen(const std::string& name, GameObject* within) {
  for (const Widget* widget : (within ? within : world.Root())->FindAllInChildren<Widget>()) {
    GameObject* const object = widget->gameObject;
    if (object->name == name && !object->IsMarked() && widget->AlphaOnScreen() > 0) return object;
  }
  return nullptr;
}

void SignInScreens::Click(const std::string& name, GameObject* within, Place place) {
  SCOPED_TRACE("click " + name);
  Vector2 pixel{0, 0};
  const auto isInReach = [&] {
    const GameObject* found = Seen(name, within);
    if (!found || !found->Find<Widget>()) return false;
    const auto corners = found->Find<Widget>()->WorldCorners();
    const Vector3 middle = UiCamera::FindForLayer(found->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f);
    const bool isAtRest = std::exchange(pixel, {middle.x, middle.y}) == Vector2(middle);
    return isAtRest && UiInput::At(pixel) == found && UiInput::IsMeant(pixel);
  };
  RunUntil(isInReach, place);
  if (HasFailure()) {
    const GameObject* over = UiInput::At(pixel);
    const BasePanel* panel = over ? over->FindInParents<BasePanel>() : nullptr;
    ADD_FAILURE_AT(place.file_name(), int(place.line()))
        << (over ? over->name : "nothing") << (panel ? " of the " + ClassName(*panel) : "") << " is there";
    return;
  }
  Input::InjectTouch(0, Touch::Phase::Began, pixel);
  world.Step();
  Input::InjectTouch(0, Touch::Phase::Ended, pixel);
  for (int frame = 0; frame < 3; ++frame) world.Step();
}

void SignInScreens::ClickWhileServerIsAway(const std::string& name) {
  RunUntil([&] { return Seen(name); });
  server.Fault("kind=offline");
  Click(name);
  RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>(); });
  server.Fault("kind=offline&value=0");
  CloseDialog();
}

void SignInScreens::CloseDialog(Place place) {
  RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); }, place);
  Click(Seen("Button1") ? "Button1" : "Button2_2", nullptr, place);
}

void SignInScreens::Type(const std::string& field, const std::string& text) {
  SCOPED_TRACE("type into " + field);
  RunUntil([&] { return Seen(field); });
  if (HasFailure()) return;
  auto* input = Seen(field)->Find<TextInput>();
  input->SetValue("");
  input->Select();
  Input::InjectText(text);
  world.Step();
  const std::string taken = input->limit ? Substring(text, 0, std::size_t(input->limit)) : text;
  EXPECT_EQ(Trim(input->Value()), Trim(taken));
}

void SignInScreens::SignInAs(const std::string& name, const std::string& password) {
  Type("golferName", name);
  Type("password", password);
  Click("loginButton");
}

void SignInScreens::ExpectNoFurtherWord(const char* why) {
  RunUntil([&] { return !world.Root()->FindInChildren<ReactivateAccountCommand>(); });
  for (int frame = 0; frame < 20; ++frame) world.Step();
  EXPECT_FALSE(Seen("alertInfo")) << why;
}

std::string SignInScreens::TextOf(const std::string& name, Place place) {
  SCOPED_TRACE("read " + name);
  RunUntil([&] { return Seen(name) && Seen(name)->Find<Label>(); }, place);
  return Seen(name) ? Seen(name)->Find<Label>()->Text() : "";
}

void SignInScreens::RunToHome() {
  const auto isHome = [&] { return world.Root()->FindInChildren<TopMainMenuCommand>() != nullptr; };
  const auto isInTraining = [&] { return world.Root()->FindInChildren<FTETitlePanel>() && Seen("ButtonSkip"); };
  RunUntil([&] { return isHome() || isInTraining(); });
  if (isHome()) return;
  Click("ButtonSkip");  // new players start in the training
  Click("ButtonConfirm");
  RunUntil(isHome);
}

std::string SignInScreens::Alert() {
  RunUntil([&] { return Seen("alertInfo"); });
  return Seen("alertMessage") ? Seen("alertMessage")->Find<Label>()->Text() : "";
}

void SignInScreens::SignUpOnThisDevice(const std::string& name) {
  const auto signUp = DeviceSignUpCommand::Create(nullptr, name);
  signUp->Run();
  RunUntil([&] { return !signUp->IsRunning(); });
  ASSERT_EQ(signUp->result, DeviceSignUpCommand::CommandResult::Success);
}

std::string SignInScreens::SavedCookie() { return Settings::Text("login.cookie"); }

void SignInScreens::Restart() {
  RestartApplicationCommand::Create(nullptr)->Run();
  for (int frame = 0; frame < 3; ++frame) world.Step();
  RunUntil([&] { return !world.Root()->FindInChildren<TopMainMenuCommand>(); });
}
