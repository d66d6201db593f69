/*
 * Decides when the starter bundles are on offer, which promotions they are, and what they save.
 * Slots are measured from the moment the player joined, so the same configuration gives each
 * account its own dates.
 */
#include "shop/promotions/bundles/PromoBundleLogic.h"

#include <algorithm>
#include <cmath>

#include "core/config/MobileConfigRepository.h"
#include "shop/promotions/bundles/BundleRepository.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"

namespace PromoBundleLogic {
const MobileConfig::PromoBundles* PromoBundles() {
  const auto& configured = MobileConfigRepository::Vars().promoBundles;
  return configured ? &*configured : nullptr;
}

bool HasPromoBundles() { return PromoBundles() && PromoBundles()->enabled && !SwingDeviceManager::IsDeviceMode(); }

DateTime PromoBundleEndTime(const MobileConfig::TimeSlot& slot) {
  return PlayerLogic::CurrentPlayer()->memberSince + slot.timeOffset + slot.availableFor;
}

const MobileConfig::TimeSlot* ActiveBundleTimeSlot() {
  if (!PromoBundles() || !PlayerLogic::CurrentPlayer()) return nullptr;
  const DateTime now = DateTime::UtcNow();
  for (const MobileConfig::TimeSlot& slot : PromoBundles()->timeslots) {
    const DateTime end = PromoBundleEndTime(slot);
    // The start counts and the end doesn't. With an offset of 2 days and a length of 1 day, the
    // slot runs from day 2 up to, but not including, day 3. If slots overlap, the first in the
    // list wins.
    if (slot.enabled && end - slot.availableFor <= now && now < end) return &slot;
  }
  return nullptr;
}

const MobileConfig::TimeSlot* ActivePromoBundle() { return HasPromoBundles() ? ActiveBundleTimeSlot() : nullptr; }

std::vector<BundlePromo> StarterOffers() {
  if (!PromoBundles()) return {};
  std::vector<BundlePromo> offers;
  for (const BundlePromo& offer : BundleRepository::Offers()) {
    if (std::ranges::count(PromoBundles()->bundleIds, offer.code, &MobileConfig::BundleId::id) == 0) continue;
    // Inserting at the upper bound keeps the list sorted, with equal prices in the repository's
    // order.
    offers.insert(std::ranges::upper_bound(offers, offer.price, {}, &BundlePromo::price), offer);
  }
  return offers;
}

std::optional<int> DiscountPercent(std::int64_t worth, std::int64_t price) {
  if (worth <= 0) return std::nullopt;
  // Counts in twentieths: worth 1000 at price 740 gives 5.2, rounded to 5, so 25. A price of 875
  // gives 2.5, which rounds to 2, so 10.
  return 5 * int(std::nearbyint(double(worth - price) * 20 / double(worth)));  // halves round to even
}
}  // namespace PromoBundleLogic
