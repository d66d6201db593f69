#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "net/events/SessionEvents.h"
#include "net/transport/game/RavorerGame.h"

// Makes two teams of four players. The host chooses a partner: they are green. Of the two others, who has been there
// longer chooses the gold captain. All clients learn the teams from properties of the game. Whenever a player leaves,
// the lobby begins anew with another of these commands.
class GameModeTeamSelectionCommand final : public GameModeBaseCommand {
 public:
  enum class Result { None, Cancel, Success };
  using ActorPtr = std::shared_ptr<RavorerActor>;
  using Actors = std::vector<ActorPtr>;

  static Ref<GameModeTeamSelectionCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game);
  void Init(const Actors& players) { actors = players; }  // All are ready now.
  void HandlePropertyChangedEvent(const PropertyChangedEvent& event);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<Result> ChooseGreenTeam();
  RoutineOf<Result> ChooseGoldTeam();
  struct Teams {
    ActorPtr captainGreen, partnerGreen, captainGold, partnerGold;  // absent: not chosen yet
  };
  RoutineOf<Result> Publish(Teams teams);
  ActorPtr ActorOf(const char* teamKey) const;
  bool HasTeam(const char* captainKey, const char* partnerKey) const;
  Actors PlayersExcept(const Actors& others) const;

  std::shared_ptr<RavorerGame> ravorerGame;
  Actors actors;
};
