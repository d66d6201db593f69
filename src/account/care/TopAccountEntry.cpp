/*
 * Fills the account page from the current player and shows the buttons that suit the kind of
 * account. Init sets up everything, while OnUpdateFacebookSession can also be called alone when
 * the session changes, as it touches only the social network's button and marks.
 */
#include "account/care/TopAccountEntry.h"

#include "account/networks/FacebookManager.h"
#include "core/text/DateTimeHelper.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/player/PlayerSocialNetwork.h"
#include "ui/device/DeviceLogic.h"

void TopAccountEntry::Init() {
  // On a desktop build this is false even for an unbound player, who then gets the two change
  // buttons instead of the save button.
  const bool isGuest = DeviceLogic::IsMobileBuild() && PlayerLogic::UnBindedPlayer();
  saveButton->gameObject->SetActive(isGuest);
  changeContactInfoButton->gameObject->SetActive(!isGuest);
  changePasswordButton->gameObject->SetActive(!isGuest);
  OnUpdateFacebookSession();
  const auto& player = PlayerLogic::CurrentPlayer();
  // The buttons are set by now; without a player, only the labels keep their old texts.
  if (!player) return;
  playerRankLabel->SetText(player->username);
  dateJoinedLabel->SetText(DateTimeHelper::MonthAndYear(player->memberSince.ToLocal()));
  emailLabel->SetText(player->email);
}
Ref<ClickListener> TopAccountEntry::CreateClicklistener() const {
  return ListenTo(facebookButton, logOutButton, termsAndPrivacyButton, deleteAcountButton, saveButton,
                  changeContactInfoButton, changePasswordButton, transactionHistoryButton);
}
void TopAccountEntry::OnUpdateFacebookSession() const {
  const bool isOffered = DeviceLogic::IsMobileBuild() && JexFacebook::IsLoginEnabled();
  const bool isSignedIn = PlayerLogic::HasFacebookSession();
  facebookButton->gameObject->SetActive(isOffered);
  facebookActive->SetActive(isSignedIn);
  facebookInactive->SetActive(!isSignedIn);
}
