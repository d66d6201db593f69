/*
 * Asks for the turf war's status and passes it to PlayerLogic only if an answer came and names a
 * state.
 */
#include "events/UpdateTurfWarCommand.h"

#include "net/api/clubs/TurfWarStatusRequest.h"
#include "state/player/PlayerLogic.h"

Routine UpdateTurfWarCommand::RunInternal() {
  const auto request = New<TurfWarStatusRequest>();
  isAnswered = co_await Send(this, request, options);
  hasNews = isAnswered && !request->response->turfWarState.empty();
  if (hasNews) PlayerLogic::HandleTurfWarStatusRequest(*request);
}
