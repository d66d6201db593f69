#include "clubs/old/CC_InfoToolsPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

void CC_InfoToolsPanel::Init(const CountryClubData& club) {
  const bool isOwner = club.ownerName == PlayerLogic::CurrentPlayer()->username;
  for (const auto* button : {&recruitingPrefsButton, &appearanceButton, &closeButton, &rankButton}) {
    (*button)->gameObject->SetActive(isOwner);
  }
  quitClubButton->gameObject->SetActive(!isOwner);
  transferButton->gameObject->SetActive(isOwner && club.currentMemberCount > 1);
  inviteButton->gameObject->SetActive(CCLogic::CanInvitePlayers());
}

void CC_InfoToolsPanel::AttachTo(ClickListener& clicks) const {
  for (const auto* button : {&inviteButton, &searchButton, &quitClubButton, &appearanceButton, &recruitingPrefsButton,
                             &rankButton, &transferButton, &closeButton}) {
    clicks.Attach(*button);
  }
}
