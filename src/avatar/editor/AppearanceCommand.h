#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets the player pick one of their avatars, and equips it.
// Nothing in the game uses it yet.
class AppearanceCommand final : public TypedBaseCommand<AppearanceCommand> {
 private:
  Routine RunInternal() override;
  Routine EquipAvatar(std::string gameObjectId);
};
