#include "clubs/tools/CCHomeToolsInputClubMessagePanel.h"

#include "clubs/info/ClubMessage.h"
#include "clubs/tools/ClubMessageField.h"

PANEL(CreateCCHomeToolsInputClubMessagePanel, CCHomeToolsInputClubMessagePanel,
      "CountryClubs/CCHomeToolsInputClubMessagePanel", BaseWidth)

void CCHomeToolsInputClubMessagePanel::Init(const std::string& clubMessage) {
  ClubMessageField::Init(*messageInput, *charMaxLabel, FormatClubMessage(clubMessage), "CC.tools.EnterClubMessageHere");
}
