#pragma once
#include "core/commands/TypedBaseCommand.h"

class TopEquipmentInventory;

// Tells the server what the player has put into the bag. Whatever happens, the player's record then holds the bag that
// the server has.
class SaveBagCommand final : public TypedBaseCommand<SaveBagCommand> {
 public:
  static Ref<SaveBagCommand> Create(BaseCommand* parent, std::shared_ptr<const TopEquipmentInventory> bag,
                                    std::vector<std::string> savedIds);

  bool isQuiet = false;  // nothing is shown: the player is elsewhere by now
  bool wasSaved = false;
  std::vector<std::string> savedIds;  // what lies in the server's bag

 private:
  Routine RunInternal() override;

  std::shared_ptr<const TopEquipmentInventory> bag;
};
