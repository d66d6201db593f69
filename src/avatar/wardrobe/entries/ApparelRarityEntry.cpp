/*
 * Writes the rarity's name on the badge and applies that rarity's colour.
 */
#include "avatar/wardrobe/entries/ApparelRarityEntry.h"

#include "shop/gear/GearLogic.h"

void ApparelRarityEntry::Init(GearRarity itemRarity) {
  rarity->SetText(GearLogic::Rarity(itemRarity));
  background->SetColor(GearLogic::RarityColor(itemRarity));
}
