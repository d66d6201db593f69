#include "shop/store/TopShopLogic.h"

#include "player/PlayerLogic.h"
#include "shop/catalogue/Item.h"

bool TopShopLogic::ItemWithinTierAndLevelLimits(const Item& item) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || player->tier < item.minimumTier || player->level < item.minimumLevel) return false;
  return item.maximumLevel == 0 || player->level <= item.maximumLevel;
}

TopShopDeepLink TopShopLogic::GetDeepLinkForCategory(ItemCategory category) {
  switch (category) {
    case ItemCategory::Drivers:
    case ItemCategory::Woods_Hybrids:
    case ItemCategory::Irons:
    case ItemCategory::Wedges:
    case ItemCategory::Putters:
    case ItemCategory::Bundles:
    case ItemCategory::ClubSets: return TopShopDeepLink::Clubs;
    case ItemCategory::Balls:
    case ItemCategory::BallEffects:
    case ItemCategory::PremiumBalls:
    case ItemCategory::SponsoredBalls: return TopShopDeepLink::Balls;
    case ItemCategory::Avatars:
    case ItemCategory::ZuzuGear: return TopShopDeepLink::Apparel;
    case ItemCategory::Drinks:
    case ItemCategory::Enhancements:
    case ItemCategory::Passes:
    case ItemCategory::Subscriptions: return TopShopDeepLink::Other;
    case ItemCategory::Recommended: return TopShopDeepLink::Recommended;
    default: return TopShopDeepLink::Deals;
  }
}
