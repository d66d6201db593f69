#include "shop/equipment/balls/BallEffectCalls.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetBallEffectsRequest.h"
#include "net/api/equipment/SetBallEffectsRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/BallEffects.h"

namespace BallEffectCalls {
Routine Load(Ref<BaseCommand> parent) {
  const auto request = New<GetBallEffectsRequest>();
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.getballeffects")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  GameLogic::UpdateAvailableGameBallEffects(GameLogic::Game(), request->response->ballEffects);
}

Routine Equip(Ref<BaseCommand> parent, std::string code, std::string subCode) {
  const auto request = New<SetBallEffectsRequest>();
  request->fxCode = code;
  request->ballEffectSubCode = subCode;
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.updateballeffect")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  GameLogic::UpdateEquippedBallEffect(GameLogic::Game(), code, subCode);
}
}  // namespace BallEffectCalls
