/*
 * Fills the apparel part of a store card from the selected item. Init first settles which piece
 * the item stands for, then sets the stock, the card progress, the statistics and the description
 * from it. Items without gear pass through with those sections hidden.
 */
#include "avatar/wardrobe/entries/ApparelAttributesEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

bool ApparelAttributesEntry::ShowSoldOut(const Item& item) {
  return item.isLimitedApparelItem && item.itemsRemaining < 1;
}

void ApparelAttributesEntry::Init(const std::shared_ptr<TopShopData>& data, const std::string& infoTemplate) {
  const Item& item = *data->selectedItem;
  const bool isLimited = item.isLimitedApparelItem;
  const auto apparelItem = TopShopLogic::ApparelItemFor(item);
  // A limited item is built from its path name; any other takes what TopShopLogic finds, or an
  // empty piece if there is none.
  const ApparelItem piece = isLimited ? ApparelItem(item.pathName, "") : apparelItem ? *apparelItem : ApparelItem();

  remainingCount->SetText(std::to_string(item.itemsRemaining));
  remainingSection->SetActive(isLimited);
  soldOutSection->SetActive(ShowSoldOut(item));
  progressSection->SetActive(isLimited && piece.gear);
  if (isLimited) SetProgress(piece);
  ShowAttributes(piece);

  const std::string description = ZazUrazLogic::ItemLongDescription(item.gameObjectId, item.descriptionLong);
  const bool isOnlyForLooks = apparelItem && apparelItem->gear && !apparelItem->gear->upgradeable;
  // Only gear without a colour, and not marked as impossible to upgrade, takes the first branch. A
  // piece with the colour "red" takes the second, even if it has gear.
  if (piece.gear && item.color.empty() && !isOnlyForLooks) {
    CreateItemInfo(description, infoTemplate);
  } else {
    CreateAndShowItemInfo(description, infoTemplate, true);
  }
}

void ApparelAttributesEntry::ShowAttributes(ApparelItem item) {
  attributesGrid->SetActive(item.gear.has_value());
  if (item.gear) GearLogic::SetAttributes(item, attributes, true);
}

void ApparelAttributesEntry::SetProgress(const ApparelItem& item) {
  const std::int32_t needed = item.upgradeCost ? item.upgradeCost->cardCost : 0;
  // With 3 cards of 10 needed the bar gets 0.3 and the text is 3/10. A missing or zero cost gives
  // a full bar and avoids a division by zero.
  progressSlider->SetValue(needed > 0 ? float(item.cardCount) / float(needed) : 1);
  progressCount->SetText(item.upgradeCost ? Format("{0}/{1}", {item.cardCount, needed})
                                          : StringTable::GetString("Equipment.Maxed"));
  if (!item.upgradeCost) progressFill->SetColor(ColorLogic::GreenMaxedApparel);
}
