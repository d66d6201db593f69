/*
 * Lists the clubs of a set, marks the owned ones and sums the prices of the rest. Init() only adds
 * lines, so a second call would list the clubs twice.
 */
#include "shop/store/card/TopShopClubSetListEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/store/TopShopLogic.h"

void TopShopClubSetListEntry::Init(const ItemWrapper& set) {
  std::int64_t total = 0;
  bool hasSome = false;
  for (const ItemSetItem& part : set.itemSetItems) {
    if (!part.item) continue;
    const bool isOwned = TopShopLogic::AllItemsInGroupOwned(*part.item);
    const auto line = Instantiate(linePrefab, lines);
    line->FindInChildren<Label>()->SetText(part.item->name);
    line->FindByName("Owned")->SetActive(isOwned);
    // With prices of 100, 200 and 300 and the second club owned, the total is 400.
    if (!isOwned) total += part.item->price;
    hasSome |= isOwned;
  }
  soldSeparately->SetText(
      StringTable::GetExpandedString(hasSome ? "Checkout.OthersSeparately" : "Checkout.SoldSeparately"));
  setPrice->SetText(StringHelper::GetCommaDelimitedNumber(total));
  // Owning the whole set leaves a total of 0, which hides the section.
  soldSeparatelySection->SetActive(!set.item->IsCoinItem() && total > 0);
}
