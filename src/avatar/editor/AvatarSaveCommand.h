#pragma once
#include "avatar/AvatarData.h"
#include "core/commands/TypedBaseCommand.h"

class Request;

// Saves an edited avatar: the hand on this device, the body in the store, and the rest on the game server.
class AvatarSaveCommand final : public TypedBaseCommand<AvatarSaveCommand> {
 public:
  enum class CommandResult { Failed, Success };

  static Ref<AvatarSaveCommand> Create(BaseCommand* parent, const AvatarData& avatarData);

  bool isQuiet = false;  // in the background: shows neither progress nor errors
  CommandResult result = CommandResult::Failed;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> Save(Ref<Request> request, std::string message);
  RoutineOf<bool> SaveAvatarLegacyValues();
  RoutineOf<bool> SaveCustomization();

  AvatarData avatarData;
};
