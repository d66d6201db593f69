/*
 * Asks the player under the club's name whether to skip the setup, and exits the given page only
 * on Confirm.
 */
#include "clubs/joining/founding/SkipSetup.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

Routine ConfirmExit(Ref<BaseCommand> page) {
  const auto question = OwnPanel(page, CreateCountryClubSkipConfirmationPanel());
  question->SetLabels(CCLogic::GetClubPublicName(), StringTable::GetExpandedString("CC_CreationPanel.SkipClubSetup"),
                      ZuzuStrings::cancelTxt(), ZuzuStrings::Ok());
  co_await ConfirmPanel::RunConfirmPanel(question);
  // Otherwise the page is left untouched, and a click loop that called this goes on waiting.
  if (question->result == ConfirmPanel::ConfirmPanelResult::Confirm) page->Exit();
}
