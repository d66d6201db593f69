#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct Item;

// The name, level and price that lie over a card of the classic store. There is one of it, off the screen: each card
// fills it and takes its picture.
class ZazUrazRecommendedItemDetails final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/ZazUraz/ZazUrazRecommendedItemDetails";

  void Init(const Item& item, bool isOwned);

 private:
  void ShowLevel(const Item& item);
  void ShowPrice(const Item& item, bool isOwned);
  void ShowMarks(const Item& item, bool isOwned);

  Part<Label> unlockText{this, "unlockText"};
  Part<Label> unlockLevel{this, "unlockLevel"};
  Part<Label> price{this, "price"};
  Part<Label> coinPriceLabel{this, "coinPriceLabel"};
  Part<Label> discountLabel{this, "discountLabel"};
  Part<GameObject> priceTag{this, "priceTag"};
  Part<GameObject> levelSection{this, "levelSection"};
  Part<GameObject> discountSection{this, "discountSection"};
  Part<GameObject> locked{this, "locked"};
  Part<GameObject> ownedSection{this, "ownedSection"};
  Part<GameObject> soldOutSection{this, "soldOutSection"};
  PartList<GameObject> coinMarks{this, "coinMarks"};
  Value<Color> lockedLevelColor{this, "lockedLevelColor", colors::White};
  Value<Color> reachedLevelColor{this, "reachedLevelColor", colors::White};
};
