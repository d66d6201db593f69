/*
 * Fills the card once, when the panel is created, with the current player's data; later changes to
 * that player aren't picked up.
 */
#include "player/profile/PlayerInfoPanel.h"

#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "state/player/PlayerLogic.h"

void PlayerInfoPanel::Created() {
  const auto player = PlayerLogic::CurrentPlayer();
  // Without a current player, the labels and pictures keep what the template gave them.
  if (!player) return;
  playerNameLabel->SetText(player->username);
  playerLevelLabel->SetText(ToText(player->level));
  playerTierLabel->SetText(ToUpper(ToText(player->tier)));
  playerAVGScoreLabel->SetText(StringHelper::NumberOrDash(player->averageScore));
  jexFlag->SetActive(player->isVipClubMember);
  ImageLoader::Load(this, player->DisplayImageUrl(), profileTexture, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player->region + ".png"), playerFlagSprite,
                    ImageLoader::SetActive);
}
