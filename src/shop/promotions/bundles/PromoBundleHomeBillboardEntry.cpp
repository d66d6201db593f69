/*
 * Fills the card of the starter bundles in two steps: Init loads the pictures and hides the
 * discount tags, and ShowDiscount reveals a tag once its prices have arrived. Both use the tier as
 * index.
 */
#include "shop/promotions/bundles/PromoBundleHomeBillboardEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/promotions/bundles/PromoBundleLogic.h"
#include "ui/look/ColorLogic.h"

void PromoBundleHomeBillboardEntry::Init(const std::vector<BundlePromo>& offers) {
  for (const auto& parent : percentParents) parent->SetActive(false);
  // Surplus offers or picture slots are left alone.
  for (std::size_t tier = 0; tier < std::min(offers.size(), itemTextures.size()); ++tier) {
    const std::string picture = PictureOf(offers[tier]);
    if (!picture.empty()) ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(picture), itemTextures[tier]);
  }
  SetBackground(ColorLogic::MyOfferStarterBundlesColor);
}

void PromoBundleHomeBillboardEntry::ShowDiscount(std::size_t tier, const std::string& text) {
  percentLabels.at(tier)->SetText(text);
  percentParents.at(tier)->SetActive(!text.empty());
}

std::string PromoBundleHomeBillboardEntry::PictureOf(const BundlePromo& offer) const {
  const MobileConfig::PromoBundles* configured = PromoBundleLogic::PromoBundles();
  // Extra images are looked up by the offer's code; without a match the slot gets no picture.
  const MobileConfig::ExtraImage* extra = configured ? configured->FindExtraImageById(offer.code) : nullptr;
  return extra ? extra->tallUrl : "";
}
