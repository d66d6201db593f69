/*
 * Shows short messages for a club screen and resumes the calling routine once the dialog has
 * ended. Tell and ShowGenericError each create and await a dialog command, while
 * ShowFailedInvitation only prepares its texts and relies on Tell.
 */
#include "clubs/tools/ClubDialogs.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "net/errors/ErrorDialogCommand.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace ClubDialogs {
Routine Tell(Ref<BaseCommand> owner, std::string title, std::string text) {
  const std::string close = ToUpper(ZuzuStrings::panelCloseButtonText());
  const auto dialog = ConfirmDialogCommand::Create(owner, title, text, close, "");
  dialog->displayType = DialogDisplayType::CC;
  co_await Call(dialog);
}

Routine ShowFailedInvitation(Ref<BaseCommand> owner, std::string reason) {
  // Not a coroutine itself: it returns the routine of Tell, and that is what the caller awaits.
  return Tell(owner, StringTable::GetString("CC.confirm.senterrortitle"),
              StringTable::GetFormattedString("CC.confirm.senterror", ToUpper(reason)));
}

Routine ShowGenericError(Ref<BaseCommand> owner) {
  using StringTable::GetExpandedString;
  co_await Call(ErrorDialogCommand::Create(owner, GetExpandedString("error.header.unexpectedError"),
                                           GetExpandedString("error.text.errorTryAgain"),
                                           GetExpandedString("button.ok")));
}
}  // namespace ClubDialogs
