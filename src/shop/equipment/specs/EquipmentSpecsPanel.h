#pragma once
#include "shop/equipment/inventory/PlayerInventory.h"
#include "ui/BasePanel.h"

class EquipmentBaseSpecs;
class Tween;

// The statistics of a ball, a club or a set, or the differences between two. Another template holds it with
// <use file="Equipment/EquipmentSpecsPanel" field="…"/>: 420 wide, up to 300 high, for ink and chalk alike.
class EquipmentSpecsPanel final : public BasePanel {
 public:
  static constexpr int minSliderValue = 0, maxSliderValue = 8;
  static float ClampSpecSlider(float value) { return value / (minSliderValue + maxSliderValue); }  // may pass 1

  void UpdateSpecsView(const PlayerInventory::Entry& entry, const PlayerInventory::Entry& compareWith = nullptr);

  bool isPurchaseFlow = false;  // Then it keeps its views when it starts.
};
