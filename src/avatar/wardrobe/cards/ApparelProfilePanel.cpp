/*
 * Rebuilds the whole list of worn apparel at each update, pairing the piece in a slot with the
 * look over it.
 */
#include "avatar/wardrobe/cards/ApparelProfilePanel.h"

#include "shop/gear/GearLogic.h"
#include "state/player/Player.h"

PANEL(CreateApparelProfilePanel, ApparelProfilePanel, "ApparelProfilePanel", BaseWidth)

// Returns an empty item if the gear in the slot has no definition.
static ApparelItem ItemInSlot(const Player& owner, const PlayerEquippedGear& gear, std::string_view slot) {
  const std::string code = GearLogic::GearCodeForSlot(gear, slot);
  if (!GearLogic::GearDefFor(code)) return {};
  return ApparelItem::Of(owner, code, GearLogic::EquippedAssetIdForSlot(gear, slot));
}

void ApparelProfilePanel::UpdateEntries(const Player& player) {
  // The listener lets go of the old buttons before their rows are destroyed, and itemEntries is
  // emptied in the same step, so neither keeps a dead row.
  clicks->DetachAll();
  for (const auto& entry : std::exchange(itemEntries, {})) entry->gameObject->DestroyNow();
  const PlayerEquippedGear looks = player.apparelAppearanceEnabled ? player.playerAppearanceGear : PlayerEquippedGear();
  for (const char* slot : GearLogic::GearCodes) {
    const ApparelItem worn = ItemInSlot(player, player.playerEquippedGear, slot);
    // The worn piece decides whether there is a row: a slot with a look but no defined worn gear
    // is left out.
    if (!worn.gear) continue;
    itemEntries.emplace_back(PartOf<AvatarProfileInventoryEntry>(Instantiate(apparelProfileEntryPrefab, apparelGrid)));
    itemEntries.back()->Init(worn, player, ItemInSlot(player, looks, slot));
    clicks->Attach(itemEntries.back()->specSelector->gameObject);
  }
  StartRoutine(RepositionScrollView(apparelScroll, {0, 0}));
}
