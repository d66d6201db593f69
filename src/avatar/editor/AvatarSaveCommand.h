#pragma once
#include "avatar/AvatarData.h"
#include "core/commands/TypedBaseCommand.h"

// Keeps an edited avatar: the hand on this device, the body with the store, and its looks with the game server.
class AvatarSaveCommand final : public TypedBaseCommand<AvatarSaveCommand> {
 public:
  enum class CommandResult { Failed, Success };

  static Ref<AvatarSaveCommand> Create(BaseCommand* parent, const AvatarData& avatarData);

  CommandResult result = CommandResult::Failed;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> SaveAvatarLegacyValues();
  RoutineOf<bool> SaveCustomization();

  AvatarData avatarData;
};
