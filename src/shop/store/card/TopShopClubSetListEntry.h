#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct ItemWrapper;

// The clubs of a set, and the total price of the missing clubs if bought separately.
class TopShopClubSetListEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopClubSetListEntry";

  void Init(const ItemWrapper& set);

 private:
  Part<GameObject> lines{this, "lines"};
  Part<GameObject> linePrefab{this, "linePrefab"};
  Part<GameObject> soldSeparatelySection{this, "soldSeparatelySection"};
  Part<Label> soldSeparately{this, "soldSeparately"};
  Part<Label> setPrice{this, "setPrice"};
};
