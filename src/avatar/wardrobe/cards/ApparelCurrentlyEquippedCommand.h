#pragma once
#include "avatar/ApparelItem.h"
#include "core/commands/TypedBaseCommand.h"
#include "shop/gear/PlayerEquippedGear.h"

class ApparelCurrentlyEquippedPanel;
class ApparelEquipmentVariationEntry;

// Shows the card of a piece that is worn. The player's own can be upgraded there, and may be given another colour.
class ApparelCurrentlyEquippedCommand final : public TypedBaseCommand<ApparelCurrentlyEquippedCommand> {
 public:
  enum class CommandResult { None, Changed };

  // With another colour, `gear` becomes what the signed-in player wears.
  static Ref<ApparelCurrentlyEquippedCommand> Create(BaseCommand* parent, const ApparelItem& item,
                                                     const PlayerEquippedGear& gear,
                                                     std::shared_ptr<const Player> owner);
  static Ref<ApparelCurrentlyEquippedCommand> CreateWithoutColorSwatch(BaseCommand* parent, const ApparelItem& item,
                                                                       std::shared_ptr<const Player> owner,
                                                                       bool inProfileView);

  Routine UpgradeItem(Ref<GameObject> clicked);  // nothing, unless that is the upgrade button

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
