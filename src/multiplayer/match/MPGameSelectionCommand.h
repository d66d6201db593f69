#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Asks how many holes a game with others is to have.
class MPGameSelectionCommand final : public TypedBaseCommand<MPGameSelectionCommand> {
 public:
  enum class GameType { QuickPlay, FriendPlay, SwingDeviceQuickPlay, SwingDeviceFriendPlay };
  enum class Result { Success, NoSelection };

  static Ref<MPGameSelectionCommand> Create(BaseCommand* parent, GameType /*gameType*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::NoSelection;
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;

 private:
  Routine RunInternal() override { co_return NotBuilt("multiplayer: the choice of holes"); }
};
