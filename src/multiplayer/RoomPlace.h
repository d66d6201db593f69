#pragma once
#include <string>

#include "core/commands/BaseCommand.h"

class ExecuteRequestCommand;
class OpenGameRequest;

// The player's place in a room of the game server, at most one at a time. The flow that looks for a game holds the
// place. If that flow ends, the room is left automatically, so that the other players don't keep waiting.
//   RoomPlace::HoldFor(this);
//   const auto opening = RoomPlace::Open(request);  // a new room, or one that the server finds
//   RoomPlace::Accept(actorSessionId);              // an invitation's room, before "Activate" is sent
//   co_await RoomPlace::Leave(self);                // if the flow continues without the room
namespace RoomPlace {
void HoldFor(BaseCommand* flow);
// Completes the request even if the flow ends first; the room is then left at once. Shows progress only with a message.
Ref<ExecuteRequestCommand> Open(const Ref<OpenGameRequest>& request, const std::string& message = {});
void Accept(const std::string& actorSessionId);
void PassToGame();  // when the game begins: the flow may then end without leaving the room

bool IsTaken();  // a flow holds the place

// `reason` is for the other players, `message` for this one.
struct Farewell {
  std::string reason = {}, message = {};
  bool showProgress = true;
};
// Returns whether the server knows. For the client, the room is left in any case.
RoutineOf<bool> Leave(Ref<BaseCommand> parent, Farewell farewell = {});
}  // namespace RoomPlace
