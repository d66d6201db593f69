/*
 * Fetches the wager values if the session still needs them, and otherwise returns true at once.
 * The response is stored only after a successful request, so a failure leaves the session's values
 * unchanged.
 */
#include "multiplayer/settings/ChallengeValuesLoading.h"

#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/multiplayer/GetChallengeValuesRequest.h"
#include "net/transport/Send.h"
#include "state/session/SessionLogic.h"

RoutineOf<bool> LoadChallengeValues(Ref<BaseCommand> parent) {
  if (!SessionLogic::NeedsChallengeValues()) co_return true;
  const auto request = New<GetChallengeValuesRequest>();
  if (!co_await Send(parent, request, StringTable::GetString("webrequest.getchallengevalues"))) co_return false;
  SessionLogic::SetChallengeValues(*request->response);
  co_return true;
}
