#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct Item;

// The name, level and price on a card of the classic store. All cards share one hidden instance: each card fills it and
// renders it into a texture.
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
