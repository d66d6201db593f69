#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/game/RavorerGame.h"

// Has the player choose the green partner or the gold captain. After twenty seconds the highlighted one is chosen.
class GameModeSelectTeammateCommand final : public TypedBaseCommand<GameModeSelectTeammateCommand> {
 public:
  enum class Team { Green, Gold };

  static Ref<GameModeSelectTeammateCommand> Create(BaseCommand* parent, Team team,
                                                   std::vector<std::shared_ptr<RavorerActor>> candidates);

  std::shared_ptr<RavorerActor> chosenActor;

 private:
  Routine RunInternal() override;

  Team team = Team::Green;
  std::vector<std::shared_ptr<RavorerActor>> candidates;
};
