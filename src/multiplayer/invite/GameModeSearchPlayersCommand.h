#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/records/ActorData.h"

// Lets the host choose a player for a slot by name.
class GameModeSearchPlayersCommand final : public TypedBaseCommand<GameModeSearchPlayersCommand> {
 public:
  enum class CommandResult { Close, Selected };

  CommandResult result = CommandResult::Close;
  std::optional<ActorData> selectedActor;

 private:
  Routine RunInternal() override;
  void Select(const ActorData& actor);
};
