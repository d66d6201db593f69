#include "engine/device/Device.h"
#include "net/errors/ErrorDialogCommand.h"
#include "ui/ScreenTest.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/dialogs/MessagePopupCommand.h"
#include "ui/dialogs/ProgressPanel.h"
#include "ui/dialogs/UnsavedChangesCommand.h"
#include "ui/links/DynamicPermissionCommand.h"

namespace {
struct Dialogs : ScreenTest {
  // Runs the dialog, and answers with a button's name or "back".
  template <class T>
  Ref<T> Answer(const Ref<T>& dialog, const std::string& with) {
    dialog->Run();
    Step();
    if (with == "back") {
      PressBack();
    } else {
      Click(with.c_str());
    }
    EXPECT_FALSE(dialog->Wait().KeepWaiting()) << with;
    return dialog;
  }
  bool Shows(const char* name) { return world.Root()->FindByName(name)->IsActiveInTree(); }
};
}  // namespace

TEST_F(Dialogs, OnlyTheConfirmButtonAgrees) {
  using enum ConfirmDialogAction;
  for (const auto& [button, result] :
       {std::pair("ButtonConfirm", Confirm), {"ButtonCancel", Cancel}, {"back", Cancel}}) {
    const auto dialog = ConfirmDialogCommand::Create(nullptr, "Sell it?", "You get 40 credits.");
    EXPECT_EQ(dialog->result, Cancel);
    EXPECT_EQ(Answer(dialog, button)->result, result) << button;
    Step(10);
    EXPECT_FALSE(Find<ConfirmPanel>());
  }
}

TEST_F(Dialogs, AButtonWithoutATextIsHidden) {
  const auto dialog = ConfirmDialogCommand::CreateWithSingleButton(nullptr, "Done", "Your bag is saved.", "OK");
  dialog->Run();
  EXPECT_FALSE(Shows("ButtonConfirm"));
  Click("ButtonCancel");
  EXPECT_EQ(dialog->result, ConfirmDialogAction::Cancel);
}

TEST_F(Dialogs, ErrorsOfferOneOrTwoActionsAndBackChangesNothing) {
  using enum ErrorDialogAction;
  const ErrorDialogCommand::Buttons two{{Retry, "Try again"}, {Close, "Close"}};
  const auto create = [&] { return ErrorDialogCommand::Create(nullptr, "No connection", "Try again later.", two); };
  EXPECT_EQ(Answer(create(), "back")->result, Close);
  EXPECT_EQ(Answer(create(), "Button2_1")->result, Retry);
  EXPECT_EQ(Answer(create(), "Button2_2")->result, Close);
  EXPECT_EQ(Answer(ErrorDialogCommand::Create(nullptr, "Oops", "Something went wrong."), "Button1")->result, Close);
  const ErrorDialogConfig::Dialog none{"Oops", "Nothing can be done.", {}};
  EXPECT_EQ(Answer(ErrorDialogCommand::Create(nullptr, none), "Button1")->result, Close);
}

TEST_F(Dialogs, PopupClosesWhenItsButtonFunctionReturnsFalse) {
  int tries = 0;
  const auto popup = MessagePopupCommand::Create(
      nullptr, {"Storage is off", "", {{"Again", [&] { return ++tries < 2; }}, {"Back", [] { return false; }}}});
  popup->Run();
  EXPECT_FALSE(Shows("Button_Dynamic_Middle"));
  Click("Button_Dynamic_Left");
  EXPECT_TRUE(popup->Wait().KeepWaiting());
  Click("Button_Dynamic_Left");
  EXPECT_FALSE(popup->Wait().KeepWaiting() || Find<MessagePopupPanel>());

  const auto note =
      MessagePopupCommand::Create(nullptr, OneButtonPopup("Storage is off", "", {"OK", [] { return true; }}));
  note->Run();
  PressBack();
  EXPECT_FALSE(note->Wait().KeepWaiting() || Find<MessagePopupPanel>());
}

TEST_F(Dialogs, TheBackKeyLeadsBackToUnsavedChanges) {
  using Result = UnsavedChangesCommand::Result;
  const auto create = [] { return UnsavedChangesCommand::Create(nullptr); };
  EXPECT_EQ(Answer(create(), "back")->result, Result::Cancel);
  EXPECT_EQ(Answer(create(), "ButtonExit")->result, Result::Exit);
  EXPECT_EQ(Answer(create(), "ButtonClose")->result, Result::Cancel);
}

TEST_F(Dialogs, ProgressPanelAppearsAfterADelayThenOffersToCancel) {
  const auto panel = CreateProgressPanel();
  panel->SetAllowCancel(true);
  panel->Load(1);
  panel->Load(0.5);  // restarts the delay
  Step(4);
  EXPECT_FALSE(Shows("content"));
  Step(2);
  EXPECT_TRUE(Shows("content"));
  EXPECT_FALSE(Shows("ButtonCancel"));
  Step(5);
  EXPECT_TRUE(Shows("ButtonCancel"));
  panel->Reset();
  panel->Load(0.5);
  panel->Reset();
  Step(10);
  EXPECT_FALSE(Shows("content"));
}

TEST_F(Dialogs, RefusedPermissionIsExplainedOnlyOnce) {
  const auto ask = [] {
    const auto command = DynamicPermissionCommand::Create(nullptr);
    command->permission = "CAMERA";
    command->rationale = "The picture is for your profile.";
    command->dontAskMessageHeader = command->dontAskMessageBody = "It can be switched on in the settings.";
    command->dontAskPlayerPref = "camera.explained";
    command->Run();
    return command;
  };
  EXPECT_TRUE(ask()->permissionGranted);

  Device::SetPermission("CAMERA", Device::Permission::Refused);
  const auto refused = ask();
  Device::SetPermission("CAMERA", Device::Permission::Granted);
  PressBack();
  EXPECT_TRUE(refused->permissionGranted);

  Device::SetPermission("CAMERA", Device::Permission::RefusedForGood);
  const auto explained = ask();
  EXPECT_TRUE(Find<MessagePopupPanel>());
  Click("Button_Dynamic_Middle");
  EXPECT_FALSE(ask()->Wait().KeepWaiting());  // the explanation is shown only once
}
