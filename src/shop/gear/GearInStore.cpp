/*
 * Brings limited gear offers into the store and builds the addresses of the store's pictures.
 * Offers from a server reply become Items in the list that ZazUrazLogic holds, and a purchase
 * reply then updates their stock and price. ConvertShopGearItemToItem marks its items as limited
 * apparel, and the picture functions choose by that mark: wearable icons and sponsor logos for
 * limited apparel, MediaProvider's store pictures for the rest.
 */
#include "data/MediaProvider.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/api/equipment/PurchaseShopGearRequest.h"
#include "net/records/SponsorPackData.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemList.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/store/TopShopLogic.h"
#include "state/player/PlayerLogic.h"

namespace GearLogic {
// Returns null if the config has no such gear or if nobody is signed in, because the picture
// depends on the player's figure. ListShopGear skips these offers.
std::shared_ptr<Item> ConvertShopGearItemToItem(const ShopGearItem& offer, const DateTime& nextRefresh) {
  const GearDef* def = GearDefFor(offer.gearCode);
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!def || !player) return nullptr;
  const auto item = std::make_shared<Item>();
  item->name = def->DisplayName();
  item->pathName = def->code;
  item->descriptionShort = def->ShopItemDescriptionShort();
  item->descriptionLong = def->ShopItemDescriptionLong();
  item->imageLarge = GenderAssetIdForGearLevel(1, *def, *player);
  item->itemType = ItemType::Gear;
  item->isLimitedApparelItem = true;
  item->isMaxedApparelItem = offer.maxLevelReached;
  item->itemsRemaining = offer.itemsRemaining;
  // An offer has a single price, so the retail price is set to the same amount.
  item->price = item->priceRetail = offer.price;
  item->utcNextRefreshTime = nextRefresh;
  item->brand = Brand();
  item->brand->brandCode = def->brand.empty() ? TopShopLogic::kDefaultApparelBrand : def->brand;
  // `logo` holds the sponsor's code here, not the name of a picture. StoreLogo turns it into an
  // address through SponsorLogic, because the item is limited apparel.
  item->brand->logo = def->sponsor;
  item->brandModel = BrandModel();
  item->brandModel->logo = def->sponsor;
  return item;
}

// `put` is the ItemList method that takes each item, which is the only difference between the
// first listing and a refresh.
static void ListShopGear(const GetAvailableShopGearResponse& reply, void (ItemList::*put)(std::shared_ptr<Item>)) {
  // This must be a reference, so that a list created on the next line is stored in ZazUrazLogic
  // and not in a local copy.
  auto& list = *ZazUrazLogic::itemsList;
  if (!list) list = std::make_shared<ItemList>();
  for (const ShopGearItem& offer : reply.gearShopItems) {
    if (const auto item = ConvertShopGearItemToItem(offer, reply.utcNextItemRefreshTime)) (*list.*put)(item);
  }
}
void HandleShopGear(const GetAvailableShopGearResponse& reply) { ListShopGear(reply, &ItemList::AddElement); }
void RefreshShopGear(const GetAvailableShopGearResponse& reply) { ListShopGear(reply, &ItemList::ReplaceLimitedItem); }

void HandleShopGearPurchase(const PurchaseShopGearResponse& reply) {
  for (const ShopGearItem& offer : reply.gearShopItems) {
    const auto item = ZazUrazLogic::GetItem(offer.gearCode);
    if (!item) continue;
    item->itemsRemaining = offer.itemsRemaining;
    item->price = item->priceRetail = offer.price;
    if (item == *ZazUrazLogic::selectedItem) ZazUrazLogic::SetSelectedItem(item);  // sets `currentShelf`
  }
}

void ReportBoughtPacks(const std::vector<SponsorPackData>& packs, const Item* boughtAs) {
  for (const SponsorPackData& pack : packs) {
    const std::string sponsor = ToUpper(GetShortSponsorCode(pack.sponsorCode));
    // For the sponsor Foxwind this starts with FW_L0_, followed by the two tiers with nothing
    // between them. A sponsor without a short code is reported as GE.
    const std::string kind = Format("{0}_L0_{1}{2}Pack", {sponsor, pack.playerTier, pack.packTier});
    // A null `boughtAs` gives an event without a price.
    EventLogic::LogApparelEvent("ZazUrazPurchase", kind, "Jex",
                                boughtAs ? EventLogic::Value(boughtAs->price) : std::nullopt);
  }
}

// The picture of limited apparel is the icon of its wearable.
static std::string LargePicture(const Item& item, const std::string& image) {
  return item.isLimitedApparelItem ? WearableIconLargeUrl(image) : MediaProvider::GetZazUrazUrl(image);
}
// Swaps the figure's prefix in the image name: with "Vovi", "zori_shirt" becomes "vovi_shirt".
// This works because both prefixes have four letters. The old prefix isn't compared, so the name
// must already start with one of them. A name shorter than the prefix is used unchanged.
static std::string LargePictureFor(const Item& item, std::string_view figure) {
  const std::string& image = item.imageLarge;
  return LargePicture(item, image.size() < figure.size() ? image : ToLower(figure) + image.substr(figure.size()));
}
std::string TextureUrl(const Item& item) {
  return item.isLimitedApparelItem ? WearableIconSmallUrl(item.imageLarge)
                                   : MediaProvider::GetZazUrazUrl(item.imageLarge);
}
std::string TextureUrlLarge(const Item& item) { return LargePicture(item, item.imageLarge); }
std::string TextureUrlMale(const Item& item) { return LargePictureFor(item, kMalePrefix); }
std::string TextureUrlFemale(const Item& item) { return LargePictureFor(item, kFemalePrefix); }

// An empty logo gives an empty address, not the address of a picture without a name.
static std::string StoreLogo(const Item& item, const std::string& logo) {
  if (logo.empty()) return "";
  return item.isLimitedApparelItem ? SponsorLogic::SponsorZazurazLogo(logo) : MediaProvider::GetZazUrazLogoUrl(logo);
}
// Where one picture combines logo and model, it comes from the model's `logoBrand`, otherwise from
// the brand's own logo. Either part may be absent, which gives an empty address.
std::string LogoUrl(const Item& item) {
  if (UseCombinedLogoModelTexture(item)) return item.brandModel ? StoreLogo(item, item.brandModel->logoBrand) : "";
  return item.brand ? StoreLogo(item, item.brand->logo) : "";
}
std::string ModelLogoUrl(const Item& item) { return item.brandModel ? StoreLogo(item, item.brandModel->logo) : ""; }
// False for each item made by ConvertShopGearItemToItem, since those are limited apparel.
bool UseCombinedLogoModelTexture(const Item& item) {
  return item.itemType == ItemType::Gear && !item.isLimitedApparelItem;
}
bool IsSoldOutGear(const Item& item) { return item.IsSoldOut(); }
}  // namespace GearLogic
