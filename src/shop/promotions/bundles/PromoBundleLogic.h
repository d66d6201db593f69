#pragma once
#include "core/config/MobileConfigAdverts.h"
#include "shop/promotions/bundles/DesktopBundles.h"

// When new players are offered the starter bundles, and what those save.
namespace PromoBundleLogic {
const MobileConfig::PromoBundles* PromoBundles();  // absent without a configuration
bool HasPromoBundles();

// A time slot counts from the day on which the account was made, and is over at its end.
const MobileConfig::TimeSlot* ActiveBundleTimeSlot();
const MobileConfig::TimeSlot* ActivePromoBundle();  // that, while there are bundles for this player
DateTime PromoBundleEndTime(const MobileConfig::TimeSlot& slot);

std::vector<BundlePromo> StarterOffers();  // those of the store that are configured, the cheapest first

// In steps of five. Absent for a bundle that is worth nothing.
std::optional<int> DiscountPercent(std::int64_t worth, std::int64_t price);
}  // namespace PromoBundleLogic
