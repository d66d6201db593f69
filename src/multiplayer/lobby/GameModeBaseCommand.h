#pragma once
#include "core/commands/BaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

class Request;
struct GameModeData;
struct RavorerGame;

// A step that takes the player into a room of the game server. It says at its end whether the player stays there.
struct IGameModeOpenGameSessionCommand {
  virtual ~IGameModeOpenGameSessionCommand() = default;
  virtual const std::shared_ptr<RavorerGame>& GetRavorerGame() const = 0;
  virtual bool IsResultKeepGameOpen() const = 0;
  virtual void Init(const std::shared_ptr<GameModeData>& gameModeData) = 0;
};

// What all commands around a lobby share: requests without a progress display, and steps that may leave the room.
class GameModeBaseCommand : public BaseCommand {
 public:
  // Runs the command and destroys it; its results stay readable. Unless it keeps the game open, the player leaves the
  // room. The command implements `IGameModeOpenGameSessionCommand`.
  static Routine RunGameModeOpenGameSessionCommand(Ref<BaseCommand> parent, Ref<BaseCommand> command,
                                                   std::shared_ptr<GameModeData> gameModeData);

 protected:
  // One request at a time. What the reply tells of others is dispatched before this answers.
  using FailureTest = std::function<bool(const Request&)>;
  RoutineOf<ExecuteRequestCommand::Result> ExecuteRequest(Ref<Request> request, FailureTest shouldShowFailure = {});

 private:
  Ref<ExecuteRequestCommand> activeCommand;
};
