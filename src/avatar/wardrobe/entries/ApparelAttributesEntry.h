/*
 * Declares the apparel version of a store card's attributes. The store calls the overridden Init,
 * which passes the piece on to the two private helpers; the sections are separate objects, so each
 * can be hidden by itself.
 */
#pragma once
#include "avatar/ApparelItem.h"
#include "engine/ui/controls/ProgressBar.h"
#include "shop/gear/GearAttribute.h"
#include "shop/store/card/ItemAttributesEntry.h"

// The apparel details on a store card: statistics, and for limited pieces the remaining stock and the player's card
// progress.
class ApparelAttributesEntry final : public ItemAttributesEntry {
 public:
  static constexpr const char* templateName = "Wardrobe/StoreAttributes";

  using ItemAttributesEntry::Init;
  // Overriding one Init would hide the base class's other overloads, hence the using line above.
  void Init(const std::shared_ptr<TopShopData>& data, const std::string& infoTemplate) override;
  // Static, so the stock can be tested without a card. Items that aren't limited never count as
  // sold out.
  static bool ShowSoldOut(const Item& item);

 private:
  void ShowAttributes(ApparelItem item);
  void SetProgress(const ApparelItem& item);

  Part<GameObject> soldOutSection{this, "soldOutSection"}, remainingSection{this, "remainingSection"};
  Part<GameObject> progressSection{this, "progressSection"}, attributesGrid{this, "attributesGrid"};
  Part<Label> remainingCount{this, "remainingCount"}, progressCount{this, "progressCount"};
  Part<ProgressBar> progressSlider{this, "progressSlider"};
  Part<Widget> progressFill{this, "progressFill"};
  PartList<GearAttribute> attributes{this, "attributes"};
};
