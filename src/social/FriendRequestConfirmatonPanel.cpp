/*
 * Fills a panel about one player from a friend record, a profile or a player record. Both Init
 * overloads bring their source into the same shape: ShowPlayer takes the name, tier, level and
 * pictures, ShowAverageScore the formatted score, and SetButtons derives the title and the visible
 * buttons from the type.
 */
#include "social/FriendRequestConfirmatonPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "net/records/PlayerInfoData.h"
#include "social/FriendData.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateFriendRequestConfirmatonPanel, FriendRequestConfirmatonPanel, "FriendRequestConfirmatonPanel", BaseWidth)

void FriendRequestConfirmatonPanel::Init(const FriendData& player, ButtonType type) {
  ShowPlayer(player, MediaProvider::GetProfileImageUrl(player.userId));
  // A missing average counts as zero; whether the score block shows then depends on the text that
  // this format gives.
  ShowAverageScore(ToText(player.averageScore.value_or(Decimal()), "#.##"));
  SetButtons(type);
}

void FriendRequestConfirmatonPanel::Init(const std::optional<PlayerInfoData>& info, const Player& player,
                                         ButtonType type) {
  if (info) {
    // The temporary record carries just what ShowPlayer reads, with hallOfFame left at its default
    // of false.
    ShowPlayer(
        {.username = info->username, .experienceLevel = info->level, .tier = info->tier, .countryCode = info->location},
        MediaProvider::GetAvatarImageUrl(info->avatarFilename, info->hasCustomAvatar));
  } else {
    ShowPlayer({.username = player.username,
                .experienceLevel = player.level,
                .tier = player.tier,
                .countryCode = player.region},
               player.DisplayImageUrl());
  }
  ShowAverageScore(ToText(info ? info->averageScore : player.averageScore, "#.##"));
  SetButtons(type);
}

void FriendRequestConfirmatonPanel::ShowPlayer(const FriendData& player, const std::string& imageUrl) {
  playerNameLabel->SetText(player.username);
  playerTierLabel->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  playerLevelLabel->SetText(ZuzuStrings::LevelUpLevel() + ToText(player.experienceLevel));
  ImageLoader::Load(this, imageUrl, playerProfileTexture, ImageLoader::SetActive);
  // Without a country there is no flag to load, and the flag texture is left alone. A code of "us"
  // would load "us.png".
  if (player.countryCode.empty()) return;
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.countryCode + ".png"), playerFlagTexture,
                    ImageLoader::SetActive);
}

void FriendRequestConfirmatonPanel::ShowAverageScore(const std::string& score) {
  playerAverageScoreLabel->SetText(score);
  // Hides the whole parent object, not just the label.
  averageScoreParent->SetActive(!score.empty());
}

void FriendRequestConfirmatonPanel::SetButtons(ButtonType type) {
  // These three types ask before something is done. Decline, for example, shows the cancel and
  // decline buttons and hides the other three, while Sent shows the close button alone.
  const bool isQuestion = type == ButtonType::Remove || type == ButtonType::Decline || type == ButtonType::Block;
  // Close is the one type that ends up with an empty title.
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
  // Hidden buttons are included, so one listener serves every type.
  return ListenTo(cancelButton, closeButton, removeButton, declineButton, blockButton);
}
