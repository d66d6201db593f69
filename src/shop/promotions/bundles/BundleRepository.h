#pragma once
#include <string_view>

#include "shop/promotions/bundles/DesktopBundles.h"

// The store's bundles, as they were at the start of the session.
namespace BundleRepository {
enum class BundleType { Starter, WinnersCircle };

void Init();  // clears the repository
void AddBundles(const DesktopBundles& reply);
std::vector<BundlePromo> GetBundlePromoListByCategory(BundleType type);

std::vector<BundlePromo> Offers();  // of every kind, in the store's order
std::optional<BundlePromo> FindOffer(std::string_view code);
}  // namespace BundleRepository
