/*
 * Fills the two views of a level-up offer, the billboard card and the purchase panel. Both depend
 * on whether the offer has a featured club and ball. If it has, they show the pictures of these
 * items; if not, the card hides its item texts and the panel uses the same two columns for spins
 * and scratch cards. The brand names arrive later through ShowBrands.
 */
#include "shop/promotions/bundles/LevelUpBundleEntries.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "shop/promotions/bundles/LevelUpOffer.h"
#include "ui/look/ColorLogic.h"

PANEL(CreateLevelUpBundlePurchasePanel, LevelUpBundlePurchaseBillboardEntry,
      "DynamicEntries/TopHome/TopHomeBillboardLevelUpEntry", BaseWidth)

static std::string InventoryIconOf(const auto& def) {
  return MediaProvider::GetMediaUrl(def->inventoryDisplay.iconUrl);
}

void LevelUpBundleHomeBillboardEntry::Init(const LevelUpOffer& shown) {
  // A bundle of class None gets its own background, and its item texts stay hidden even if it has
  // featured items.
  const bool isCache = shown.bundle.bundleClass == MobileConfig::LevelUpBundle::BundleClass::None;
  titleLabel->SetText(StringTable::GetString(shown.titleKey));
  factLabel->SetText(shown.DiscountText());
  SetPicture(MediaProvider::GetPromoBundleImageUrl(shown.cardTexture));
  SetBackground(isCache ? ColorLogic::MyOffersSecretCacheColor : ColorLogic::MyOfferBundlesColor);

  textLabel->gameObject->SetActive(!isCache && shown.HasFeaturedItems());
  otherItemsLabel->gameObject->SetActive(!isCache && shown.HasFeaturedItems());
  // Everything below reads the featured club or ball, so it must not run without them.
  if (!shown.HasFeaturedItems()) return;
  textLabel->SetText(shown.featuredClub->Name());
  // The club named above is left out of the count: a bundle of five items gives 4.
  otherItemsLabel->SetText(
      StringTable::GetFormattedString("levelUpPanel.otheritems", std::to_string(shown.offer.items.size() - 1)));
  ImageLoader::Load(this, InventoryIconOf(shown.featuredClub), bundleItemTexture);
  ImageLoader::Load(this, InventoryIconOf(shown.featuredBall), bundleBallTexture);
}

void LevelUpBundleColumn::Show(const std::string& pictureUrl, const std::string& upper, const std::string& lower) {
  ImageLoader::Load(this, pictureUrl, texture);
  upperLabel->SetText(upper);
  lowerLabel->SetText(lower);
}
// An amount of zero or less hides the column, and a positive one shows it again.
void LevelUpBundleColumn::ShowAmount(const std::string& pictureName, int amount, const char* nameKey) {
  gameObject->SetActive(amount > 0);
  if (amount <= 0) return;
  Show(MediaProvider::GetPromoBundleImageUrl(pictureName), ToText(amount, "N0"), StringTable::GetString(nameKey));
}

void LevelUpBundlePurchaseBillboardEntry::Init(const LevelUpOffer& shown) {
  // Throws if the configuration has no level-up bundles. LevelUpBundleBillboardCommand returns
  // before creating the panel in that case.
  const MobileConfig::LevelUpBundles& config = MobileConfigRepository::Vars().levelUpBundles.value();
  titleLabel->SetText(StringTable::GetString(shown.titleKey + ".clearance"));
  discountLabel->SetText(shown.DiscountText());
  ImageLoader::Load(this, MediaProvider::GetPromoBundleImageUrl(shown.headerTexture), headerTexture);

  if (shown.HasFeaturedItems()) {
    // The upper label stays empty until ShowBrands fills it, and for the fallback bundle it
    // remains so.
    clubColumn->Show(InventoryIconOf(shown.featuredClub), "", ToUpper(shown.featuredClub->clubClass));
    ballColumn->Show(InventoryIconOf(shown.featuredBall), "", StringTable::GetString("Promotions.Balls"));
  } else {
    clubColumn->ShowAmount(config.spinsTexture, shown.offer.additionalSpins, "spins");
    ballColumn->ShowAmount(config.scratchersTexture, shown.offer.additionalScratchers, "scratchers");
  }
  coinsColumn->ShowAmount(config.coinsTexture, shown.offer.additionalCoins, "Generic.Coins");
  creditsColumn->ShowAmount(config.creditsTexture, shown.offer.additionalCredits, "Generic.Credits");
  itemListLabel->SetText(Join(shown.lines, "\n"));
}

// Only for offers with featured items. In other offers the upper labels hold the amounts of spins
// and scratch cards, which this would overwrite.
void LevelUpBundlePurchaseBillboardEntry::ShowBrands(const std::string& clubBrand, const std::string& ballBrand) {
  clubColumn->upperLabel->SetText(ToUpper(clubBrand));
  ballColumn->upperLabel->SetText(ToUpper(ballBrand));
}

// The last day uses the base class's text. Before that, the hours are those beyond whole days: 26
// hours and 5 minutes give "1:", "02", "05" and "00".
std::string LevelUpBundlePurchaseBillboardEntry::ExpiryText(TimeSpan left) const {
  if (left.Days() < 1) return OfferPanel::ExpiryText(left);
  return StringTable::GetFormattedString("levelUpPanel.expires", std::to_string(left.Days()) + ":",
                                         ToText(left.Hours(), "D2"), ToText(left.Minutes(), "D2"),
                                         ToText(left.Seconds(), "D2"));
}
