/*
 * Sends requests through a runner command and dispatches the events of successful replies, and
 * runs commands that enter a room. `activeCommand` marks the request under way.
 */
#include "multiplayer/lobby/GameModeBaseCommand.h"

#include "core/logging/DebugUtils.h"
#include "multiplayer/RoomPlace.h"
#include "net/events/EventList.h"
#include "net/transport/game/RavorerRequestHandler.h"

static void DispatchEventsOf(const Request& request) {
  const auto* reply = dynamic_cast<const IRavorerRequestWithEvents*>(&request);
  if (reply) RavorerRequestHandler::Instance().DispatchEvents(reply->GetEventList());
}

RoutineOf<ExecuteRequestCommand::Result> GameModeBaseCommand::ExecuteRequest(Ref<Request> request,
                                                                             FailureTest shouldShowFailure) {
  if (activeCommand) DebugUtils::LogWarning("Executing request while activeRequestCommand != null");
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  if (shouldShowFailure) runner->shouldShowFailure = std::move(shouldShowFailure);
  activeCommand = runner;
  co_await Call(runner);
  // A request started in the meantime has put its own runner here, which must not be cleared.
  if (activeCommand == runner) activeCommand = nullptr;
  if (runner->result == ExecuteRequestCommand::Result::Success) DispatchEventsOf(*request);
  co_return runner->result;
}

Routine GameModeBaseCommand::RunGameModeOpenGameSessionCommand(Ref<BaseCommand> parent, Ref<BaseCommand> command,
                                                               std::shared_ptr<GameModeData> gameModeData) {
  // Throws std::bad_cast before anything runs if the interface is missing. `step` stays valid
  // after the call because `command` holds a reference to the object.
  auto& step = dynamic_cast<IGameModeOpenGameSessionCommand&>(*command);
  if (gameModeData) step.Init(gameModeData);
  co_await Call(command);
  if (!step.IsResultKeepGameOpen()) co_await RoomPlace::Leave(parent);
}
