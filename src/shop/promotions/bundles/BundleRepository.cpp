/*
 * Keeps the store's bundles in one static object and hands out copies, which stay as they are when
 * the lists are replaced.
 */
#include "shop/promotions/bundles/BundleRepository.h"

#include "state/player/PlayerWide.h"

namespace BundleRepository {
static PlayerWide<DesktopBundles> bundles;

void Init() { *bundles = {}; }
// Replaces both lists rather than adding to them.
void AddBundles(const DesktopBundles& reply) { *bundles = reply; }

// Any type but Starter gets the other bundles whose code starts with "wc".
std::vector<BundlePromo> GetBundlePromoListByCategory(BundleType type) {
  if (type == BundleType::Starter) return bundles->starterBundles;
  std::vector<BundlePromo> found = bundles->otherBundles;
  std::erase_if(found, [](const BundlePromo& bundle) { return !bundle.code.starts_with("wc"); });
  return found;
}

std::vector<BundlePromo> Offers() {
  std::vector<BundlePromo> offers = bundles->starterBundles;
  offers.insert(offers.end(), bundles->otherBundles.begin(), bundles->otherBundles.end());
  return offers;
}

// Starter bundles are searched first, so they win if a code occurs in both lists.
std::optional<BundlePromo> FindOffer(std::string_view code) {
  for (const BundlePromo& offer : Offers()) {
    if (offer.code == code) return offer;
  }
  return std::nullopt;
}
}  // namespace BundleRepository
