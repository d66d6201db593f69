/*
 * Shows the starter bundles side by side, each with a picture, a discount and a list of contents.
 * Init sets the texts and the loading sign, UpdatePrices follows when the catalogue has answered,
 * and opening the panel loads the pictures. Prices may therefore arrive before or after the player
 * opens it.
 */
#include "shop/promotions/bundles/PromoBundlePurchasePanel.h"

#include "core/strings/ZuzuStrings.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/Template.h"
#include "shop/promotions/bundles/PromoBundleLogic.h"

// Defined here because the header only forward-declares TextureWidget, whose full type is known in
// this file.
PromoBundleItem::PromoBundleItem() = default;
PromoBundleItem::~PromoBundleItem() = default;

PANEL(CreatePromoBundlePurchasePanel, PromoBundlePurchasePanel, "PromoBundlePurchasePanel", BaseWidth)

void PromoBundleDetailEntry::Init(const std::string& name, Kind kind) {
  arrowParent->SetActive(kind == Kind::Item);
  coinParent->SetActive(kind == Kind::Credits);
  const std::size_t remark = name.find('(');
  // Cuts a remark in brackets and what follows it: "Driver (Gold)" becomes "Driver". Without an
  // opening bracket, or without a closing one after it, the name stays whole.
  const bool hasRemark = name.find(')', remark) != std::string::npos;
  itemLabel->SetText(hasRemark ? std::string(Trim(std::string_view(name).substr(0, remark))) : name);
}

void PromoBundleItem::Init(const BundlePromo& shown) {
  offer = shown;
  titleLabel->SetText(offer.promoName);
  discountPercentageOffParent->SetActive(false);
  priceLoader->SetActive(true);
  // Each call adds a handler, so Init is meant to run once per bundle.
  lessInfoButton->onClick.Add(this, [this](GameObject*) { ShowDetails(!showsDetails); });
}

void PromoBundleItem::LoadPictures() {
  if (!offer.imageUrl.empty()) ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(offer.imageUrl), itemTexture);
  if (offer.brandImageUrl.empty()) return;
  for (const auto& texture : brandTextures) {
    ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(offer.brandImageUrl), texture, ImageLoader::SetActive);
  }
}

// Adds lines without removing earlier ones, so a second call would list the contents twice.
std::string PromoBundleItem::UpdatePrices(const std::vector<std::shared_ptr<Item>>& items) {
  using Kind = PromoBundleDetailEntry::Kind;
  std::int64_t worth = offer.additionalCredits;
  // With 5 slots, four items are listed and the fifth line is for the credits. Items past the
  // fourth still count towards the worth.
  int freeSlots = detailSlots - 1;
  for (const auto& item : items) {
    worth += item->price;
    if (freeSlots-- > 0) Instantiate(detailEntryPrefab, promoBundleDetailTable)->Init(item->name, Kind::Item);
  }
  const std::string credits = ToText(offer.additionalCredits, "N0") + " " + StringTable::GetString("Generic.Credits");
  Instantiate(detailEntryPrefab, promoBundleDetailTable)->Init(credits, Kind::Credits);

  // Credits count one to one: 500 credits and items at 300 and 200 are worth 1000, so a price of
  // 740 shows "25%". A worth of 0 hides the tag.
  const auto percent = PromoBundleLogic::DiscountPercent(worth, offer.price);
  const std::string discount = percent ? std::to_string(*percent) + "%" : "";
  discountPercentageLabel->SetText(discount);
  discountPercentageOffParent->SetActive(percent.has_value());
  EndLoading();
  return discount;
}

void PromoBundleItem::ShowDetails(bool show) {
  showsDetails = show;
  detailTween->Play(show);
  lessInfoLabel->SetText(show ? ZuzuStrings::LessInfo() : ZuzuStrings::MoreInfo());
}

void PromoBundlePurchasePanel::OnOpened() {
  for (const auto& tier : tiers) {
    // A reopened panel starts with its pictures, whatever was unfolded last time.
    tier->ShowDetails(false);
    tier->LoadPictures();
  }
}
