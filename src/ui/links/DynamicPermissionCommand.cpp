#include "ui/links/DynamicPermissionCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "engine/device/Device.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/MessagePopupCommand.h"

using StringTable::GetExpandedString;

Routine DynamicPermissionCommand::RunInternal() {
  if (!MobileConfigRepository::Vars().dynamicPermissionDef.enabled) {
    DebugUtils::Log("DynamicPermissionCommand: RunInternal: Dynamic Permissions disabled");
    co_return;
  }
  auto answer = Device::AskPermission(permission);
  if (answer == Device::Permission::Refused && !rationale.empty()) {
    const auto dialog = co_await Call(ConfirmDialogCommand::Create(
        this, GetExpandedString("dynamic.title"), GetExpandedString(rationale),
        GetExpandedString("dynamic.deny.permission"), GetExpandedString("dynamic.grant.permission")));
    if (dialog->result == ConfirmDialogAction::Confirm) co_return;  // the confirm button refuses
    answer = Device::AskPermission(permission);
  }
  permissionGranted = answer == Device::Permission::Granted;
  if (answer != Device::Permission::RefusedForGood || !ShouldExplain()) co_return;
  if (!dontAskPlayerPref.empty()) PlayerPrefsHelper::SetInt(dontAskPlayerPref, 1);
  const auto note =
      MessagePopupCommand::Create(this, OneButtonPopup(StringTable::Expand(GetExpandedString(dontAskMessageHeader)),
                                                       StringTable::Expand(GetExpandedString(dontAskMessageBody)),
                                                       {GetExpandedString("Ok"), [] { return false; }}));
  note->depthOffset = depthOffset;
  co_await Call(note);
}

bool DynamicPermissionCommand::ShouldExplain() const {
  if (dontAskMessageHeader.empty() || dontAskMessageBody.empty()) return false;
  return dontAskPlayerPref.empty() || !PlayerPrefsHelper::HasValue(dontAskPlayerPref);
}
