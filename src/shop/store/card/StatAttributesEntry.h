/*
 * Declares the common frame for statistics. A subclass adds rows through the protected Add
 * methods, while the row lists stay private, so that an added row is also reached by the
 * comparison and by DeleteRows().
 */
#pragma once
#include "shop/store/card/AttributeRows.h"
#include "shop/store/card/ItemAttributesEntry.h"

// Base of the statistics of clubs and balls: large numbers, bars below them, and the comparison.
class StatAttributesEntry : public ItemAttributesEntry {
 public:
  using ItemAttributesEntry::Init;
  // The using line above keeps the base's other Init() overloads visible, which this override
  // would hide.
  void Init(const std::shared_ptr<Item>& item, const std::string& infoTemplate) override;
  void SetComparisonOn() override;
  void SetComparisonOff() override;

 protected:
  void DeleteRows();
  PrimaryAttributeEntry& AddPrimaryRow();
  void AddSecondaryRow(const char* nameKey, float itemValue, float equippedValue);

  Part<GameObject> secondaryAttributesTable{this, "secondaryAttributesTable"};
  Part<Label> comparisonHint{this, "comparisonHint"};

 private:
  Part<GameObject> primaryAttributesTable{this, "primaryAttributesTable"};
  std::vector<Ref<PrimaryAttributeEntry>> allPrimaryStats;
  std::vector<Ref<SecondaryAttributeEntry>> allSecondaryStats;
};
