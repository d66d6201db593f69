/*
 * Shows an error dialog and returns the action of the button the player chose. The Create
 * overloads turn texts or failed requests into a Dialog, and all end in the first one, which makes
 * sure that there is a button. RunInternal() then shows the panel, waits for one click or the back
 * key, and maps it to an index into the dialog's buttons.
 */
#include "net/errors/ErrorDialogCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequest.h"
#include "services/ErrorTrackingManager.h"
#include "ui/OwnPanel.h"

using StringTable::GetExpandedString;

Ref<ErrorDialogCommand> ErrorDialogCommand::Create(BaseCommand* parent, const ErrorDialogConfig::Dialog& dialog) {
  auto command = Create(parent);
  // The dialog is copied, so adding a button below leaves the caller's object unchanged.
  command->dialog = dialog;
  if (dialog.buttons.empty()) {  // every dialog can be closed
    command->dialog.buttons = {{ErrorDialogAction::Close, GetExpandedString("panelCloseButtonText")}};
  }
  return command;
}
Ref<ErrorDialogCommand> ErrorDialogCommand::Create(BaseCommand* parent, const std::string& mainText,
                                                   const std::string& subText, const Buttons& buttons) {
  return Create(parent, ErrorDialogConfig::Dialog{mainText, subText, buttons});
}
Ref<ErrorDialogCommand> ErrorDialogCommand::Create(BaseCommand* parent, const std::string& mainText,
                                                   const std::string& subText, const std::string& buttonText) {
  // Naming the type Buttons picks the overload that takes a list.
  return Create(parent, mainText, subText, Buttons{{ErrorDialogAction::Close, buttonText}});
}
Ref<ErrorDialogCommand> ErrorDialogCommand::Create(BaseCommand* parent, const std::string& mainText,
                                                   const std::string& subText) {
  // An empty list leads to the default Close button.
  return Create(parent, mainText, subText, Buttons());
}

// Two cases count as an unknown user: the explicit error code, or no code at all from one
// particular request. That request is recognised by its class name as text, so renaming the class
// means changing this string too.
static bool IsUserUnknown(const ZazUrazRequest& request) {
  if (request.apiErrorCode == ApiError::ZazUraz_UserNotFound) return true;
  return request.apiErrorCode == ApiError::None && ClassName(request) == "GetItemGroupItemByUserLevelRequest";
}
Ref<ErrorDialogCommand> ErrorDialogCommand::Create(BaseCommand* parent, const ZazUrazRequest& request) {
  if (IsUserUnknown(request)) return Create(parent, GetExpandedString("oops"), GetExpandedString("userNotFound"));
  // Other failures show the service's own message below a general purchase heading.
  return Create(parent, GetExpandedString("purchaseGenericErrorHeader"), request.apiErrorMessage);
}
Ref<ErrorDialogCommand> ErrorDialogCommand::CreateWithRequest(BaseCommand* parent, const Request& request) {
  return Create(parent, StringTable::GetString("error.request"), request.debugMessage);
}

Routine ErrorDialogCommand::RunInternal() {
  std::vector<std::string> labels;
  // Labels keep the order of dialog.buttons, which the index chosen below relies on.
  for (const auto& button : dialog.buttons) labels.push_back(button.label);
  const auto panel = OwnPanel(this, CreateErrorDialogPanel());
  panel->Init(dialog.mainText, dialog.subText, labels);
  ErrorTrackingManager::LeaveBreadcrumb("ErrorDialog: " + dialog.subText);

  const auto clicks = panel->CreateClickListener();
  // The name is copied into a string, so it outlasts the awaited click object.
  const std::string clicked = (co_await clicks->NextOrBack())->name;

  // Only the second of two buttons has this name; any other click, and at first the back key too,
  // means index 0.
  std::size_t chosen = clicked == "Button2_2" ? 1 : 0;
  if (clicked == ApplicationEventManager::AndroidBackKeyName) {  // the Close button, or else the first one
    const auto close = std::ranges::find(dialog.buttons, ErrorDialogAction::Close, &ErrorDialogConfig::Button::action);
    // The distance from the start is the index: if Close is the second button, chosen becomes 1.
    // Without a Close button it stays 0.
    if (close != dialog.buttons.end()) chosen = std::size_t(close - dialog.buttons.begin());
  }
  // Guards the lookup: index 1 with a single button would be out of range, and then result is left
  // as it was.
  if (chosen < dialog.buttons.size()) {
    ErrorTrackingManager::LeaveBreadcrumb("ErrorDialog Button " + dialog.buttons[chosen].label);
    result = dialog.buttons[chosen].action;
  }
  panel->Destroy();
}
