#pragma once
#include "engine/ui/motion/Tweens.h"
#include "shop/equipment/specs/EquipmentSpecs.h"
#include "ui/BasePanel.h"

// The statistics of a ball, a club or a set, or the differences between two. Other templates include the panel with
// <use file="Equipment/EquipmentSpecsPanel" field="…"/>: 420 wide, up to 300 high, for dark and light backgrounds.
// Nothing in the game uses it yet.
class EquipmentSpecsPanel final : public BasePanel {
 public:
  static constexpr int minSliderValue = 0, maxSliderValue = 8;
  static float ClampSpecSlider(float value) { return value / (minSliderValue + maxSliderValue); }  // may exceed 1

  void UpdateSpecsView(const PlayerInventory::Entry& entry, const PlayerInventory::Entry& compareWith = nullptr);
  void Visibility(bool show);  // fades it in or out
  void HideAllSpecPanels() { ShowOnly(nullptr); }

  bool isPurchaseFlow = false;  // keeps the views visible on start

 private:
  void Started() override;
  EquipmentBaseSpecs* GetSpecsParent(const PlayerInventory::InventoryData& entry);
  void ShowOnly(const EquipmentBaseSpecs* view);

  Part<EquipmentBallSpecs> ballSpecs{this, "ballSpecs"};
  Part<EquipmentClubSpecs> clubsSpecs{this, "clubsSpecs"};
  Part<EquipmentPutterSpecs> putterSpecs{this, "putterSpecs"};
  Part<EquipmentClubSetSpecs> clubSetSpecs{this, "clubSetSpecs", Optional};
  Part<TweenAlpha> panelTween{this, "panelTween"};
};

Ref<EquipmentSpecsPanel> CreateEquipmentSpecsPanel();
