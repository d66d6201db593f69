/*
 * Asks the server to show or hide the player, and copies the new state into the player's record
 * once the server has agreed.
 */
#include "social/Availability.h"

#include "core/strings/StringTable.h"
#include "net/api/multiplayer/SetAvailabilityRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> Availability::Send(Ref<BaseCommand> parent, bool isVisible) {
  using enum SetAvailabilityRequest::Availiabilty;
  const auto request = New<SetAvailabilityRequest>();
  request->availiabilty = isVisible ? Availiable : Hidden;
  const bool isAgreed = co_await ::Send(
      parent, request, {.message = StringTable::GetString("webrequest.setUserVisibility"), .showProgress = false});
  // Read after the wait, so that the null check covers the player at the time of the answer.
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || !isAgreed) co_return false;
  player->visibility = int(request->availiabilty);
  co_return true;
}
