#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "shop/equipment/inventory/PlayerInventory.h"

// A statistic with its value, and a bar if the template has one. Nothing in the game uses it yet.
class EquipmentSpecRow final : public TemplateParts {
 public:
  void Show(float value);
  void ShowText(const std::string& text);
  void ShowBar(float value);
  void ShowDifference(float difference);
  void ShowDifference(float difference, const std::string& text);  // hidden for 0 and for -1 (unlimited)

  Part<ProgressBar> slider{this, "slider", Optional};

 private:
  void Created() override { plainColor = label->Color(); }

  Part<Label> label{this, "valueLabel"};
  Color plainColor;
};

// The statistics of one kind of equipment. A comparison shows by how much `single` is above `compare`.
// Nothing in the game uses it yet.
class EquipmentBaseSpecs : public TemplateParts {
 public:
  using Entry = PlayerInventory::InventoryData;
  virtual void ShowSingleSpecs(const Entry& /*single*/) {}
  virtual void ShowCompareSpecs(const Entry& /*single*/, const Entry& /*compare*/) {}
};

// Nothing in the game uses it yet.
class EquipmentBallSpecs final : public EquipmentBaseSpecs {
 public:
  void ShowSingleSpecs(const Entry& single) override;
  void ShowCompareSpecs(const Entry& single, const Entry& compare) override;

 private:
  Part<EquipmentSpecRow> distance{this, "distance"}, spin{this, "spin"}, feel{this, "feel"};
  Part<EquipmentSpecRow> durability{this, "durability"};
};

// Nothing in the game uses it yet.
class EquipmentClubSpecs final : public EquipmentBaseSpecs {
 public:
  void ShowSingleSpecs(const Entry& single) override;
  void ShowCompareSpecs(const Entry& single, const Entry& compare) override;

 private:
  Part<EquipmentSpecRow> avgDist{this, "avgDist"}, trajectory{this, "trajectory"};
  Part<EquipmentSpecRow> precision{this, "precision"}, forgiveness{this, "forgiveness"};
  Part<EquipmentSpecRow> shotShaping{this, "shotShaping"}, spin{this, "spin"}, meterSpeed{this, "meterSpeed"};
};

// Nothing in the game uses it yet.
class EquipmentPutterSpecs final : public EquipmentBaseSpecs {
 public:
  void ShowSingleSpecs(const Entry& single) override;
  void ShowCompareSpecs(const Entry& single, const Entry& compare) override;

 private:
  Part<EquipmentSpecRow> precision{this, "precision"}, forgiveness{this, "forgiveness"};
  Part<EquipmentSpecRow> balance{this, "balance"}, meterSpeed{this, "meterSpeed"};
};

// Lists the clubs of `ZazUrazLogic::purchaseItem`, and ignores the given entry. Nothing in the game uses it yet.
class EquipmentClubSetSpecs final : public EquipmentBaseSpecs {
 public:
  void ShowSingleSpecs(const Entry& single) override;

 private:
  struct ClubSetItem final : TemplateParts {
    Part<Label> nameLabel{this, "nameLabel"}, priceLabel{this, "priceLabel"};
  };
  PartList<ClubSetItem> specItems{this, "specItems"};
};
