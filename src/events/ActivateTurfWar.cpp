#include "events/ActivateTurfWar.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "events/TurfWarData.h"
#include "net/api/clubs/TurfWarActivateRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

RoutineOf<bool> ActivateTurfWar(Ref<BaseCommand> parent) {
  const auto isCalled = [] { return CCLogic::TurfWarState() != TurfWarData::TurfWarState::CallToArms; };
  co_return co_await Send(parent, New<TurfWarActivateRequest>(),
                          {.message = StringTable::GetString("webrequest.activateTurfWar"), .wasCarriedOut = isCalled});
}

// A rival may have been found meanwhile.
void ShowTurfWarAsPooled() {
  using enum TurfWarData::TurfWarState;
  auto& wars = PlayerLogic::CurrentPlayer()->turfWarState;
  if (!wars.empty() && wars.front().state != Active) wars.front().state = Pooled;
}
