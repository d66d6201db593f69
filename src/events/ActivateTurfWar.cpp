/*
 * Sends the request for the search, and lets the player's local state run ahead of the server's
 * answer. The second step is separate, so that the caller can take it only after success.
 */
#include "events/ActivateTurfWar.h"

#include "core/strings/StringTable.h"
#include "events/TurfWarData.h"
#include "net/api/clubs/TurfWarActivateRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent) {
  const auto request = New<TurfWarActivateRequest>();
  co_return co_await Send(parent, request, StringTable::GetString("webrequest.activateTurfWar"));
}

// An opponent may already have been found.
void ShowTurfWarAsPooled() {
  using enum TurfWarData::TurfWarState;
  auto& wars = PlayerLogic::CurrentPlayer()->turfWarState;
  // Only the first entry counts, and one that is already active keeps its state.
  if (!wars.empty() && wars.front().state != Active) wars.front().state = Pooled;
}
