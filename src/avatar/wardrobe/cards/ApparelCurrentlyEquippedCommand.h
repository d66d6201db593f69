#pragma once
#include "avatar/ApparelItem.h"
#include "core/commands/TypedBaseCommand.h"
#include "shop/gear/PlayerEquippedGear.h"

class ApparelCurrentlyEquippedPanel;
class ApparelEquipmentVariationEntry;

// Shows the card of a worn piece. Players can upgrade their own pieces here, and change the colour.
class ApparelCurrentlyEquippedCommand final : public TypedBaseCommand<ApparelCurrentlyEquippedCommand> {
 public:
  enum class CommandResult { None, Changed };

  // If the player picks another colour, `gear` with that colour becomes their outfit.
  static Ref<ApparelCurrentlyEquippedCommand> Create(BaseCommand* parent, const ApparelItem& item,
                                                     const PlayerEquippedGear& gear,
                                                     std::shared_ptr<const Player> owner);
  static Ref<ApparelCurrentlyEquippedCommand> CreateWithoutColorSwatch(BaseCommand* parent, const ApparelItem& item,
                                                                       std::shared_ptr<const Player> owner,
                                                                       bool inProfileView);

  Routine UpgradeItem(Ref<GameObject> clicked);  // ignores other buttons

  CommandResult result = CommandResult::None;

 private:
  Routine RunInternal() override;
  Routine HandleClick(Ref<GameObject> clicked);
  void ChangeColor(const ApparelEquipmentVariationEntry& swatch);

  Ref<ApparelCurrentlyEquippedPanel> equippedPanel;
  ApparelItem item;
  PlayerEquippedGear playerGear;
  std::shared_ptr<const Player> player;
  bool showColorSelection = false, inProfileView = false;
};
