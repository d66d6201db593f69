/*
 * Shows the accessory's long description in an overlay that is open from the start, with its
 * toggle hidden so that the player can't close it.
 */
#include "shop/store/card/AccessoriesAttributeEntry.h"

#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"

void AccessoriesAttributeEntry::Init(const std::shared_ptr<TopShopData>& /*data*/, const std::shared_ptr<Item>& item,
                                     const std::string& infoTemplate) {
  CreateAndShowItemInfo(ZazUrazLogic::ItemLongDescription(item->gameObjectId, item->descriptionLong), infoTemplate,
                        /*disableToggle=*/true);
}
