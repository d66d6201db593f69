#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "net/transport/SendOptions.h"
#include "state/player/Player.h"

class BaseCommand;
struct ApparelItem;

// Tracks what the player wears in the wardrobe, and how much of it the server has saved.
class ApparelOutfit final : public Component {
 public:
  void Begin(const std::shared_ptr<Player>& wearer);
  void SetGear();            // sets the baseline for HasGearChanged()
  void SetAppearanceGear();  // the same for the appearance set only
  bool HasGearChanged() const;
  bool HasPutOnAnything() const { return hasEquipmentChanged; }
  void EquipItem(const ApparelItem& item, const std::string& variationCode);

  RoutineOf<bool> Save(Ref<BaseCommand> command);  // sends nothing if everything is saved

 private:
  bool IsSaved() const;
  RoutineOf<bool> SendGear(Ref<BaseCommand> command, SendOptions options);
  Routine SaveInBackground();

  std::shared_ptr<Player> player;
  PlayerEquippedGear firstGear, firstAppearanceGear;
  PlayerEquippedGear savedGear, savedAppearanceGear;
  bool hasEquipmentChanged = false, isSavingAlong = false, isLeaving = false;
};
