/*
 * Sends the requests that read or change ball effects and copies the outcome into the current game
 * once a request has succeeded.
 */
#include "shop/equipment/balls/BallEffectCalls.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetBallEffectsRequest.h"
#include "net/api/equipment/SetBallEffectsRequest.h"
#include "net/transport/Send.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"

namespace BallEffectCalls {
Routine Load(Ref<BaseCommand> parent) {
  const auto request = New<GetBallEffectsRequest>();
  if (!co_await Send(parent, request, StringTable::GetString("webrequest.getballeffects"))) co_return;
  GameLogic::UpdateAvailableGameBallEffects(GameLogic::Game(), request->response->ballEffects);
}

// The strings are taken by value because they are used again after the wait, when the caller's
// arguments may be gone.
Routine Equip(Ref<BaseCommand> parent, std::string code, std::string subCode) {
  const auto request = New<SetBallEffectsRequest>();
  request->fxCode = code;
  request->ballEffectSubCode = subCode;
  if (!co_await Send(parent, request, StringTable::GetString("webrequest.updateballeffect"))) co_return;
  // The game takes the codes that were sent; nothing is read from the reply.
  GameLogic::UpdateEquippedBallEffect(GameLogic::Game(), code, subCode);
}
}  // namespace BallEffectCalls
