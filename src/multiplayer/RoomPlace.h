#pragma once
#include <string>

#include "core/commands/BaseCommand.h"

class ExecuteRequestCommand;
class OpenGameRequest;

// The player's place in a room of the game server, of which there is one at a time. The flow that looks for a game
// holds it. When that flow ends, however it ends, the place is given back, so that the others don't wait for nobody.
//   RoomPlace::HoldFor(this);
//   const auto opening = RoomPlace::Open(request);  // a new one, or one that is found
//   RoomPlace::Accept(actorSessionId);              // that of an invitation, before "Activate" is sent
//   co_await RoomPlace::Leave(self);                // by a flow that goes on without it
namespace RoomPlace {
void HoldFor(BaseCommand* flow);
// Sends the request to its end, even when the flow ends first: a room that nobody wants any more is left at once.
// Progress is shown only beside a message.
Ref<ExecuteRequestCommand> Open(const Ref<OpenGameRequest>& request, const std::string& message = {});
void Accept(const std::string& actorSessionId);
void PassToGame();  // The game begins: whoever plays it holds the place next.

bool IsTaken();  // by a flow that would lose it

// What the others read, and what this player does.
struct Farewell {
  std::string reason = {}, message = {};
  bool showProgress = true;
};
// Answers whether the server knows; the place counts as left anyway.
RoutineOf<bool> Leave(Ref<BaseCommand> parent, Farewell farewell = {});
}  // namespace RoomPlace
