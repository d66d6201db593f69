#pragma once
#include "core/config/MobileConfigAdverts.h"
#include "shop/promotions/bundles/DesktopBundles.h"

// When new players are offered the starter bundles, and what those save.
namespace PromoBundleLogic {
const MobileConfig::PromoBundles* PromoBundles();  // null if not configured
bool HasPromoBundles();

// A time slot is relative to the day on which the account was created.
const MobileConfig::TimeSlot* ActiveBundleTimeSlot();
const MobileConfig::TimeSlot* ActivePromoBundle();  // also null if bundles are off for this player
DateTime PromoBundleEndTime(const MobileConfig::TimeSlot& slot);

std::vector<BundlePromo> StarterOffers();  // the configured bundles, cheapest first

// Rounded to a multiple of five. Empty if `worth` is 0.
std::optional<int> DiscountPercent(std::int64_t worth, std::int64_t price);
}  // namespace PromoBundleLogic
