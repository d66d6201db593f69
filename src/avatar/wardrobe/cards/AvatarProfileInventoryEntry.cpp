/*
 * Fills one row with the worn piece on one side and its look, or a locked notice, on the other.
 */
#include "avatar/wardrobe/cards/AvatarProfileInventoryEntry.h"

#include "core/strings/StringTable.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

void AvatarProfileInventoryEntry::Init(const ApparelItem& item, const Player& owner, const ApparelItem& look) {
  picture->Init(item, owner);
  picture->Show(item.assetId);
  itemName->SetText(item.gear->DisplayName());
  itemLevel->SetText(StringTable::GetFormattedString("gear.levelFull", ToText(item.level)));
  // Asked only after picture->Init, which gives the picture its item. Default pieces show neither
  // a level nor a button.
  itemLevel->gameObject->SetActive(item.gearLevel && !picture->IsDefaultItem());
  specSelector->item = item;
  specSelector->gameObject->SetActive(!picture->IsDefaultItem());

  // Only your own profile shows the locked notice; for another player without the Appearance set
  // the look picture stays, with an empty look.
  const bool isLocked = !owner.apparelAppearanceEnabled && PlayerLogic::PlayerIsYou(owner.userId);
  appearanceLockedSection->SetActive(isLocked);
  lookPicture->gameObject->SetActive(!isLocked);
  lookPicture->Init(look, owner);
  lookPicture->Show(look.assetId);
}
