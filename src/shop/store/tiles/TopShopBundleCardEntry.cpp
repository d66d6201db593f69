/*
 * Fills a card from a billboard: texts, picture and, if it carries an item, the price. Init keeps
 * a copy of the billboard and its category, then passes the parts on to the other methods. The
 * picture is loaded with the card as its owner, so Destroyed can cancel the load.
 */
#include "shop/store/tiles/TopShopBundleCardEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/AtlasLogic.h"
#include "data/images/ImageLoader.h"

void TopShopBundlePrice::SetPrice(const Billboard& billboard) {
  // Without an item the price section is hidden.
  inGameCurrencySection->SetActive(billboard.item != nullptr);
  if (!billboard.item) return;
  const Item& item = *billboard.item;
  const std::int64_t price = item.RetailPrice();
  currencySprite->SetName(item.IsCoinItem() ? AtlasLogic::CoinSpriteAtlasName : AtlasLogic::CreditsSpriteAtlasName);
  // A price of 0 or less reads as free; 1 and above is written as a number.
  inGamePrice->SetText(price < 1 ? StringTable::GetExpandedString("Generic.Free")
                                 : StringHelper::GetCommaDelimitedNumber(price));
}

void TopShopBundleCardEntry::Init(const Billboard& shown, const std::string& cardCategory) {
  billboard = shown;
  SetCustomFields(shown);
  category = cardCategory;
  LoadBillboardImage(shown.imageUrl);
  bundlePrice->SetPrice(shown);
}

void TopShopBundleCardEntry::SetCustomFields(const Billboard& shown) {
  customFields->SetActive(true);
  purchaseId = shown.id;
  purchaseButtonLabel->SetText(shown.linkText.empty() ? StringTable::GetExpandedString("Generic.Purchase")
                                                      : shown.linkText);
  title->SetText(shown.title);
  title->gameObject->SetActive(!shown.title.empty());
  description->SetText(shown.text);
  description->gameObject->SetActive(!shown.text.empty());
}

void TopShopBundleCardEntry::LoadBillboardImage(const std::string& url) {
  if (url.empty()) return;
  // A bare path such as promo/a.png goes through MediaProvider; an address that already has its
  // scheme is loaded as it is.
  const bool isWholeAddress = url.starts_with("http://") || url.starts_with("https://");
  ImageLoader::Load(this, isWholeAddress ? url : MediaProvider::GetZazUrazUrl(url), adTexture);
}

void TopShopBundleCardEntry::Destroyed() { ImageLoader::Remove(this); }
