#pragma once
#include "shop/store/card/ItemEntry.h"
#include "ui/widgets/TimerLabel.h"

// The card of an item that the player has for a slot, or that the store recommends.
class TopEquipmentItemEntry final : public ItemEntry {
 public:
  void Init(const std::shared_ptr<Item>& item, bool isInSlot);
  void InitAsPurchasable(const std::shared_ptr<Item>& item);

  void SetSelected(bool isSelected) { selection->SetActive(isSelected); }
  void SetInSlot(bool isInSlot);  // also sets `isEquipped` of the item
  bool IsPurchasable() const { return isPurchasable; }

 private:
  void SetLevel(const Item& item) override;
  void SetTimer(const Item& item) override;
  void SetSaleAlert(const Item& item) override;
  void CreateStatusBanner(const Item& item) override;
  void SetPrice(const Item& item) override;
  void SetStatusBanner(const Item& item) override;
  void SetColorVisuals(const Item& item) override;
  void SetWedgeAngle(const Item& item);
  void SetBallCount(const Item& item);

  Part<GameObject> selection{this, "selection"};
  Part<GameObject> rentalSection{this, "rentalSection"};
  Part<TimerLabel> rentedTimer{this, "rentedTimer"};
  Part<Label> wedgeAngle{this, "wedgeAngle"}, ballCount{this, "ballCount"};
  bool isPurchasable = false;
};
