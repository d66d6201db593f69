#pragma once
#include "core/commands/BaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

class Request;
struct GameModeData;
struct RavorerGame;

// A command that enters a room of the game server. Its result decides whether the player stays in the room.
struct IGameModeOpenGameSessionCommand {
  virtual ~IGameModeOpenGameSessionCommand() = default;
  virtual const std::shared_ptr<RavorerGame>& GetRavorerGame() const = 0;
  virtual bool IsResultKeepGameOpen() const = 0;
  virtual void Init(const std::shared_ptr<GameModeData>& gameModeData) = 0;
};

// Base of the lobby commands: sends requests without a progress display, and runs commands that enter a room.
class GameModeBaseCommand : public BaseCommand {
 public:
  // Runs and destroys the command, which must implement `IGameModeOpenGameSessionCommand`; its results stay readable.
  // Leaves the room unless the command keeps the game open.
  static Routine RunGameModeOpenGameSessionCommand(Ref<BaseCommand> parent, Ref<BaseCommand> command,
                                                   std::shared_ptr<GameModeData> gameModeData);

 protected:
  // Sends one request at a time. Events in the reply are dispatched before this returns.
  using FailureTest = std::function<bool(const Request&)>;
  RoutineOf<ExecuteRequestCommand::Result> ExecuteRequest(Ref<Request> request, FailureTest shouldShowFailure = {});

 private:
  Ref<ExecuteRequestCommand> activeCommand;
};
