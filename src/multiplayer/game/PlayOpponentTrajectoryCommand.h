#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/shot/path/Trajectory.h"

class HUDCommand;

// Another player's ball flies over the bay while the signed-in player goes on playing.
class PlayOpponentTrajectoryCommand final : public TypedBaseCommand<PlayOpponentTrajectoryCommand> {
 public:
  static Ref<PlayOpponentTrajectoryCommand> Create(BaseCommand* parent, Trajectory trajectory,
                                                   const std::string& userId, HUDCommand* hudCommand, bool targetMade);

 private:
  Routine RunInternal() override;

  std::string userId;
  Trajectory trajectory;
  Weak<HUDCommand> hudCommand;
  bool targetMade = false;  // the ball is gone once it has landed
};
