#include "events/ActivateTurfWar.h"

#include "core/strings/StringTable.h"
#include "events/TurfWarData.h"
#include "events/UpdateTurfWarCommand.h"
#include "net/api/clubs/TurfWarActivateRequest.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent) {
  const auto request = New<TurfWarActivateRequest>();
  if (co_await Send(parent, request, StringTable::GetString("webrequest.activateTurfWar"))) co_return true;
  // The call may have arrived although its answer was lost. Whoever shows the war hears of it.
  const auto update = UpdateTurfWarCommand::Create(parent);
  update->options = {.showFailureMessage = false};
  co_await Call(update);
  co_return false;
}

// A rival may have been found meanwhile.
void ShowTurfWarAsPooled() {
  using enum TurfWarData::TurfWarState;
  auto& wars = PlayerLogic::CurrentPlayer()->turfWarState;
  if (!wars.empty() && wars.front().state != Active) wars.front().state = Pooled;
}
