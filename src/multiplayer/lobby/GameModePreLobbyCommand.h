#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "net/events/StakeEvents.h"

struct Invitation;

// Between the settings and the lobby: takes the player into a game, by search, by creating one or by an invitation, and
// has its host write down the conditions that everybody else reads.
class GameModePreLobbyCommand final : public GameModeBaseCommand, public IGameModeOpenGameSessionCommand {
 public:
  enum class Result { None, Success, ErrorInvitationCanceled, Cancelled, Error, NoMatch, Kicked };

  // Without an invitation the settings tell whether to create a game or to find one.
  static Ref<GameModePreLobbyCommand> Create(BaseCommand* parent, std::shared_ptr<Invitation> invitation);

  void Init(const std::shared_ptr<GameModeData>& data) override { gameModeData = data; }
  const std::shared_ptr<RavorerGame>& GetRavorerGame() const override { return ravorerGame; }
  bool IsResultKeepGameOpen() const override { return result == Result::Success; }

  Result result = Result::None;
  std::optional<WelcomeEvent> welcomeEvent;
  Ref<LobbyEventQueue> events;  // what has happened since; for the lobby

 private:
  Routine RunInternal() override;
  Routine OfferToCancel();
  RoutineOf<Result> SearchOrCreate();
  RoutineOf<Result> AcceptInvitation();
  RoutineOf<Result> WriteProperties();
  RoutineOf<Result> ReadProperties();
  RoutineOf<Result> ExchangeProperties(Ref<Request> request);
  bool IsWithdrawn() const;

  std::shared_ptr<GameModeData> gameModeData;
  std::shared_ptr<Invitation> invitation;
  std::shared_ptr<RavorerGame> ravorerGame;
};
