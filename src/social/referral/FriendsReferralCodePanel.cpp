#include "social/referral/FriendsReferralCodePanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/BallSetLogic.h"

PANEL(CreateFriendsReferralCodePanel, FriendsReferralCodePanel, "Friends/FriendReferralCodePanel", BaseWidth)

void FriendsReferralCodePanel::Init() {
  static constexpr const char* referralBallId = "JEX_BALL_STARLING";
  if (const auto ball = BallSetLogic::GetBallSetById(referralBallId)) {
    ImageLoader::Load(this, MediaProvider::GetMediaUrl(ball->inventoryDisplay.iconUrl), ballImage);
  }
  SetTexts("FriendReferral.Redeem.Header", "FriendReferral.Redeem.Message");
}

void FriendsReferralCodePanel::ShowError() {
  errorParent->SetActive(true);
  codeInput->ShowError(true);
}

void FriendsReferralCodePanel::SetSuccessful() {
  errorParent->SetActive(false);
  inputCodeParent->SetActive(false);
  imageParent->SetActive(true);
  submitCodeButton->gameObject->SetActive(false);
  equipNowButton->gameObject->SetActive(true);
  SetTexts("FriendReferral.Success.Header", "FriendReferral.Success.Message");
}

void FriendsReferralCodePanel::SetTexts(const char* headerKey, const char* messageKey) {
  headerLabel->SetText(StringTable::GetExpandedString(headerKey));
  messageLabel->SetText(StringTable::GetExpandedString(messageKey));
}
