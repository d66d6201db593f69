#include "social/FriendRequestConfirmatonPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "player/Player.h"
#include "ui/ClickListener.h"

PANEL(CreateFriendRequestConfirmatonPanel, FriendRequestConfirmatonPanel, "FriendRequestConfirmatonPanel", BaseWidth)

void FriendRequestConfirmatonPanel::Init(const Player& player, ButtonType type) {
  playerNameLabel->SetText(player.username);
  playerTierLabel->SetText(LocalizationLogic::TierItemToLocalizedString(player.tier));
  playerLevelLabel->SetText(ZuzuStrings::LevelUpLevel() + ToText(player.level));
  playerAverageScoreLabel->SetText(ToText(player.averageScore));
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), playerFlagTexture,
                    ImageLoader::SetActive);
  ImageLoader::Load(this, player.DisplayImageUrl(), playerProfileTexture, ImageLoader::SetActive);
  SetButtons(type);
}

void FriendRequestConfirmatonPanel::SetButtons(ButtonType type) {
  const bool isQuestion = type == ButtonType::Remove || type == ButtonType::Decline || type == ButtonType::Block;
  titleLabel->SetText(isQuestion                   ? ZuzuStrings::FriendsAreYouSure()
                      : type == ButtonType::Sent   ? ZuzuStrings::FriendsRequestSent()
                      : type == ButtonType::Accept ? ZuzuStrings::FriendsRequestAccepted()
                                                   : "");
  closeButton->gameObject->SetActive(!isQuestion);
  cancelButton->gameObject->SetActive(isQuestion);
  removeButton->gameObject->SetActive(type == ButtonType::Remove);
  declineButton->gameObject->SetActive(type == ButtonType::Decline);
  blockButton->gameObject->SetActive(type == ButtonType::Block);
}

Ref<ClickListener> FriendRequestConfirmatonPanel::CreateClickListener() const {
  return ListenTo(cancelButton, closeButton, removeButton, declineButton, blockButton);
}
