#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "core/terms/ItemCategory.h"
#include "engine/data/Guid.h"

ENUM(TopShopDeepLink, None, Deals, Clubs, Balls, Apparel, Other, Recommended)  // the sections of the store

struct ZazUrazDeepLink : DeepLink {
  NESTED_ENUM(Brand, None, Foxwind, Swingedge, Velmora, Max, Larkfield, JexClassic, Duneway)

  TopShopDeepLink startLink = TopShopDeepLink::None;
  ItemCategory category = ItemCategory::None;
  Brand brand = Brand::None;
  Guid id;                   // catalogue id of an item
  std::string gameObjectId;  // or the item's id in the game
  DeepLinkPtr back;          // where the player came from; none: home
};

// The balance that a purchase flow is about.
enum class InAppSubPanel { Credits, Coins };

struct PurchaseFlowDeepLink : DeepLink {
  InAppSubPanel linkPage = InAppSubPanel::Credits;
};
