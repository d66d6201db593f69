/*
 * The statistics of a ball: distance and meter speed as large numbers, spin and durability as
 * bars, each beside the equipped ball's value.
 */
#pragma once
#include "shop/store/card/StatAttributesEntry.h"

class BallAttributesEntry final : public StatAttributesEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/BallAttributesEntry";  // fills its parent

  using StatAttributesEntry::Init;
  void Init(const std::shared_ptr<TopShopData>& data, const std::shared_ptr<Item>& item,
            const std::string& infoTemplate) override;
  void CreateStats(const std::shared_ptr<Item>& item) override;
};
