#pragma once
#include "core/commands/TypedBaseCommand.h"

class TopEquipmentInventory;

// Saves the bag on the server. Afterwards the player's record matches the server's bag, even if the save failed.
class SaveBagCommand final : public TypedBaseCommand<SaveBagCommand> {
 public:
  static Ref<SaveBagCommand> Create(BaseCommand* parent, std::shared_ptr<const TopEquipmentInventory> bag,
                                    std::vector<std::string> savedIds);

  bool isQuiet = false;  // shows neither progress nor errors
  bool wasSaved = false;
  std::vector<std::string> savedIds;  // ids in the server's bag

 private:
  Routine RunInternal() override;

  std::shared_ptr<const TopEquipmentInventory> bag;
};
