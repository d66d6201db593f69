/*
 * Fills the panel from player details, which may be null, and a separate name, and shows the
 * Facebook button only while that login is enabled.
 */
#include "account/recovery/SignInRecoverFoundAccountPanel.h"

#include "account/networks/FacebookManager.h"

PANEL(CreateSignInRecoverFoundAccountPanel, SignInRecoverFoundAccountPanel, "SignInRecoverFoundAccountPanel", BaseWidth)

void SignInRecoverFoundAccountPanel::Init(const PlayerInfoData* info, const std::string& userName) {
  facebookRecoverButton->gameObject->SetActive(JexFacebook::IsLoginEnabled());
  accountCard->Init(info);
  playerName->SetText(userName);
}
