#include "clubs/tools/CCHomeToolsPanel.h"

#include "clubs/CCLogic.h"

PANEL(CreateCCHomeToolsPanel, CCHomeToolsPanel, "CountryClubs/CCHomeToolsPanel", BaseWidth)

void CCHomeToolsPanel::SetPanelElements(bool isOwner) {
  const auto show = [](const Part<Button>& button, bool isShown) { button->gameObject->SetActive(isShown); };
  show(inviteFriendsButton, CCLogic::CanInvitePlayers());
  show(leaveClubButton, !isOwner);
  for (const auto* button :
       {&transferOwnershipButton, &closeClubButton, &recruitingPrefsButton, &ranksButton, &updateAppearanceButton}) {
    show(*button, isOwner);
  }
  ownerToolsParent->SetActive(isOwner || CCLogic::CanUpdateMessage());
}

Ref<ClickListener> CCHomeToolsPanel::CreateClickListener() const {
  return ListenTo(inviteFriendsButton, transferOwnershipButton, closeClubButton, leaveClubButton, recruitingPrefsButton,
                  ranksButton, updateAppearanceButton, clubMessageButton);
}
