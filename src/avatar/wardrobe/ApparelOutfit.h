#pragma once
#include <memory>

#include "engine/object/Component.h"
#include "net/transport/SendOptions.h"
#include "state/player/Player.h"

class BaseCommand;
struct ApparelItem;

// What the player has put on in the wardrobe, and what the server knows of it.
class ApparelOutfit final : public Component {
 public:
  void Begin(const std::shared_ptr<Player>& wearer);
  void SetGear();            // what the player wears now counts as unchanged
  void SetAppearanceGear();  // and so does the look that was bought
  bool HasGearChanged() const;
  bool HasPutOnAnything() const { return hasEquipmentChanged; }
  void EquipItem(const ApparelItem& item, const std::string& variationCode);

  RoutineOf<bool> Save(Ref<BaseCommand> command);  // unless the server knows all of it

 private:
  bool IsSaved() const;
  RoutineOf<bool> SendGear(Ref<BaseCommand> command, SendOptions options);
  Routine SaveAlong();

  std::shared_ptr<Player> player;
  PlayerEquippedGear firstGear, firstAppearanceGear;
  PlayerEquippedGear savedGear, savedAppearanceGear;
  bool hasEquipmentChanged = false, isSavingAlong = false, isLeaving = false;
};
