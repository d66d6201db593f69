#pragma once
#include <memory>
#include <vector>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

struct Player;

// The host of a private room invites players, and sends them away.
class RoomManagementCommand final : public TypedBaseCommand<RoomManagementCommand> {
 public:
  static Ref<RoomManagementCommand> Create(BaseCommand* parent,
                                           const std::vector<std::shared_ptr<Player>>& /*players*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("venue: managing a room"); }
};
