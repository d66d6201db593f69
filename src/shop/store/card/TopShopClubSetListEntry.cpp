#include "shop/store/card/TopShopClubSetListEntry.h"

#include "core/text/StringHelper.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"

void TopShopClubSetListEntry::Init(const ItemWrapper& set) {
  std::int64_t total = 0;
  for (const ItemSetItem& part : set.itemSetItems) {
    if (!part.item) continue;
    Instantiate(linePrefab, lines)->FindInChildren<Label>()->SetText(part.item->name);
    total += part.item->price;
  }
  setPrice->SetText(StringHelper::GetCommaDelimitedNumber(total));
  soldSeparatelySection->SetActive(!set.item->IsCoinItem());
}
