#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "net/events/SessionEvents.h"
#include "net/transport/game/RavorerGame.h"

// Splits four players into two teams: the host chooses a partner; of the other two, the player who joined first chooses
// the gold captain. The clients share the teams as game properties. When a player leaves, the lobby starts a new
// selection.
class GameModeTeamSelectionCommand final : public GameModeBaseCommand {
 public:
  enum class Result { None, Cancel, Success };
  using ActorPtr = std::shared_ptr<RavorerActor>;
  using Actors = std::vector<ActorPtr>;

  static Ref<GameModeTeamSelectionCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game);
  void Init(const Actors& players) { actors = players; }  // called once all four are ready
  void HandlePropertyChangedEvent(const PropertyChangedEvent& event);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<Result> ChooseGreenTeam();
  RoutineOf<Result> ChooseGoldTeam();
  struct Teams {
    ActorPtr captainGreen, partnerGreen, captainGold, partnerGold;  // null: not chosen yet
  };
  RoutineOf<Result> Publish(Teams teams);
  ActorPtr ActorOf(const char* teamKey) const;
  bool HasTeam(const char* captainKey, const char* partnerKey) const;
  Actors PlayersExcept(const Actors& others) const;

  std::shared_ptr<RavorerGame> ravorerGame;
  Actors actors;
};
