/*
 * Fills a player's card with name, level and localized tier, and recolours it through its tweens.
 * The remove button is set to shown or hidden on every full Init, so a card used again for another
 * player doesn't keep the old state.
 */
#include "multiplayer/cards/GameModePlayerCardEntry.h"

#include "core/strings/EnumConverter.h"
#include "engine/data/Conversion.h"
#include "state/player/Player.h"

void GameModePlayerCardEntry::Init(const Player& player, bool isHost) {
  removePlayerButton->gameObject->SetActive(!isHost);
  playerName->SetText(player.username);
  playerLevel->SetText(ToText(player.level));
  playerTier->SetText(EnumConverter::TierItemToLocalizedString(player.tier));
}
void GameModePlayerCardEntry::ChangeColor(const Color& newColor, const Color& gradientColor) {
  for (const auto& tween : colorTweens) tween->ChangeColor(newColor);
  for (const auto& tween : gradientTweens) tween->ChangeColor(gradientColor);
}
