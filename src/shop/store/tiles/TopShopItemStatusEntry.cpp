/*
 * Shows one status at a time, since each Show replaces the text, the colour and the end time. Init
 * tries new, sale and limited in that order, so an item that is all three reads as limited. Update
 * hides the banner once the end time has passed.
 */
#include "shop/store/tiles/TopShopItemStatusEntry.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

void TopShopItemStatusEntry::Init(const Item& item) {
  InitNewOnly(item);
  InitSaleOnly(item);
  InitLimitedTimeItem(item);
}
void TopShopItemStatusEntry::InitNewOnly(const Item& item) {
  if (TopShopLogic::IsNewItem(item)) SetNew();
}
void TopShopItemStatusEntry::InitSaleOnly(const Item& item) {
  if (!TopShopLogic::IsSaleItem(item)) return;
  SetSale();
  // Set after SetSale, because Show resets the end time. A limited status shown later resets it
  // again, so that banner outlasts the sale.
  if (item.IsOnSale()) endOfSale = item.discount->RefreshTime();
}
void TopShopItemStatusEntry::InitLimitedTimeItem(const Item& item) {
  if (item.isLimitedTime) SetLimitedTime();
}

void TopShopItemStatusEntry::Update() {
  if (DateTime::UtcNow() > endOfSale) gameObject->SetActive(false);
}

void TopShopItemStatusEntry::SetNew() { Show("Generic.New", ColorLogic::Red); }
void TopShopItemStatusEntry::SetSale() { Show("Generic.Sale", ColorLogic::Green); }
void TopShopItemStatusEntry::SetLimitedTime() { Show("zazurazBanner.Limited", ColorLogic::LimitedTimeItemColor); }

void TopShopItemStatusEntry::Show(std::string_view key, const Color& color) {
  endOfSale = DateTime::Latest();
  status->SetText(StringTable::GetExpandedString(key));
  statusColor->SetColor(color);
}
