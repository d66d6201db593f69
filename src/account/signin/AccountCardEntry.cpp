/*
 * Fills a player card either from the signed-in player, with images and amounts, or from a details
 * record that may be null. Image loads are registered under the card itself and removed when it is
 * destroyed.
 */
#include "account/signin/AccountCardEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "net/records/PlayerInfoData.h"
#include "state/player/PlayerLogic.h"

static std::string LevelText(std::int32_t level) {
  return StringTable::GetFormattedString("ViewAchievements.LVL", ToText(level));
}

// Needs a current player, which is dereferenced at once. The flag and the score are optional
// parts, so they are tested before use.
void AccountCardEntry::Init() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  ImageLoader::Load(this, player.imageUrl, playerTexture);
  if (playerFlagTexture) {
    ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), playerFlagTexture);
  }
  playerName->SetText(player.username);
  playerTier->SetText(EnumConverter::TierItemToLocalizedString(player.tier));
  level->SetText(LevelText(player.level));
  if (score) score->SetText(StringHelper::NumberOrDash(player.averageScore, "N2"));
  softCurrency->SetText(ToText(player.coins, "N0"));
  credits->SetText(ToText(player.credits, "N0"));
}

void AccountCardEntry::Init(const PlayerInfoData* info) {
  static constexpr const char* unknown = "---";
  playerName->SetText(info ? info->username : unknown);
  playerTier->SetText(info ? EnumConverter::TierItemToLocalizedString(info->tier) : unknown);
  level->SetText(info ? LevelText(info->level) : unknown);
  // A single dash means that the player is known but the amount is not given; three dashes mean no
  // record.
  softCurrency->SetText(info ? "-" : unknown);
  credits->SetText(info ? "-" : unknown);
}

void AccountCardEntry::Destroyed() { ImageLoader::Remove(this); }
