#pragma once
#include "core/config/MobileConfigAdverts.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/promotions/bundles/DesktopBundles.h"

// A level-up bundle as its card and its panel show it.
struct LevelUpOffer {
  LevelUpOffer(const MobileConfig::LevelUpBundle& bundle, const BundlePromo& offer);

  MobileConfig::LevelUpBundle bundle;
  BundlePromo offer;
  std::string titleKey, cardTexture, headerTexture;  // for the bundle's class
  std::shared_ptr<const ClubDef> featuredClub;
  std::shared_ptr<const BallSetDef> featuredBall;
  std::vector<std::string> lines;  // the bundle's contents; a set of clubs is one line

  bool HasFeaturedItems() const { return featuredClub && featuredBall; }
  std::string DiscountText() const;

 private:
  void ChooseLook();
  void ListItems();
  void ListAmounts();
};
