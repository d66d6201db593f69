#include "clubs/tools/CCHomeToolsInputClubMessagePanel.h"

#include "clubs/info/ClubMessage.h"
#include "core/strings/StringTable.h"

PANEL(CreateCCHomeToolsInputClubMessagePanel, CCHomeToolsInputClubMessagePanel,
      "CountryClubs/CCHomeToolsInputClubMessagePanel", BaseWidth)

void CCHomeToolsInputClubMessagePanel::Init(const std::string& clubMessage) {
  messageInput->SetPlaceholder(StringTable::GetExpandedString("CC.tools.EnterClubMessageHere"));
  messageInput->SetValue(FormatClubMessage(clubMessage));
}
