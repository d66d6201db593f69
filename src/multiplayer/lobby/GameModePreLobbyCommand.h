#pragma once
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "net/events/StakeEvents.h"

struct Invitation;

// Step between the settings and the lobby: enters a game by search, by creating one or by invitation. The host then
// sends the game's conditions, which the other players read.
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
  Ref<LobbyEventQueue> events;  // events since entering the room, for the lobby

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
