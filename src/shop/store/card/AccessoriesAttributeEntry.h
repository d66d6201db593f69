#pragma once
#include "shop/store/card/ItemAttributesEntry.h"

// An accessory has no statistics: its description stands in their place.
class AccessoriesAttributeEntry final : public ItemAttributesEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/AccessoriesAttributeEntry";

  using ItemAttributesEntry::Init;
  void Init(const std::shared_ptr<TopShopData>& data, const std::shared_ptr<Item>& item,
            const std::string& infoTemplate) override;
};
