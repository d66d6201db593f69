#pragma once
#include "shop/equipment/bag/EquipmentBagItem.h"
#include "ui/BasePanel.h"

// The banner above a section of the bag, which shows whether the section needs attention.
class EquipmentBanner final : public TemplateParts {
 public:
  enum class Mood { Good, Bad };
  void SetGoodOrBad(const Color& color, Mood mood);

 private:
  Part<Sprite> sprite{this, "sprite"};
  Part<GameObject> goodLabel{this, "goodLabel"}, badLabel{this, "badLabel"};
};

// Shows the whole bag, and lets the player change each place. The caller saves the result of `EquippedClubs`. Nothing
// in the game uses it yet.
class EquipmentEquippedPanel final : public BasePanel {
 public:
  using Entry = PlayerInventory::Entry;

  void Init(std::shared_ptr<const PlayerInventory> newInventory);
  PlayerInventory::EquippedClubs EquippedClubs() const;  // null for each empty optional place
  bool AllMandatoryEquipment() const { return irons->entry && putter->entry && balls->entry; }
  Entry EquippedComparableItem(const Entry& entry) const;

  // Call after toggling `isEquipped` of an inventory entry. The player chooses the place of an optional club.
  Routine EquipOrUnEquip(Entry entry);

  Event<void(EquipmentBagItem*)> OnClubSelection;
  Event<void(const Entry&)> OnUnEquip;  // the item was replaced by another
  Event<void(bool isChoosing)> OnOptionalClubSelection;

 private:
  using Place = Ref<EquipmentBagItem>;

  void Created() override;
  void OnClick(GameObject* clicked);
  std::vector<Place> AllPlaces() const;
  Place FindFixedPlace(const PlayerInventory::InventoryData& entry) const;
  void Put(const Place& place, const Entry& entry);
  Routine OnOptionalClub(Entry entry);
  void ShowChoiceOfPlace(bool isChoosing);
  void BannerHighlight();

  Value<Color> normalItemColor{this, "normalItemColor", {}}, normalColor{this, "normalColor", {}};
  Value<Color> disabledColor{this, "disabledColor", {}}, optionalColor{this, "optionalColor", {}};
  Value<Color> requiredColor{this, "requiredColor", {}};
  Part<EquipmentBanner> bagHighlight{this, "bagHighlight"}, requiredHighlight{this, "requiredHighlight"};
  Part<EquipmentBanner> optionalHighlight{this, "optionalHighlight"};
  Part<EquipmentBagItem> bag{this, "bag"}, balls{this, "balls"}, putter{this, "putter"}, irons{this, "irons"};
  PartList<EquipmentBagItem> optionalClubs{this, "optionalClubs"};
  Part<GameObject> slotMask{this, "slotMask"};

  std::shared_ptr<const PlayerInventory> inventory;
  bool selectingOptionalClub = false;
};

Ref<EquipmentEquippedPanel> CreateEquipmentEquippedPanel();
