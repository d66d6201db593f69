/*
 * Requests gear progress and hands the reply to GearLogic, which has separate handlers for the
 * signed-in player and for others. Callers can read result after the run to learn whether the
 * request succeeded.
 */
#include "shop/gear/GearProgressCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerRules.h"

Ref<GearProgressCommand> GearProgressCommand::CreateForUserId(BaseCommand* parent, const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userId = userId;
  command->updateBlip = PlayerLogic::PlayerIsYou(userId);
  return command;
}

Routine GearProgressCommand::RunInternal() {
  const auto request = New<GetGearProgressRequest>();
  request->userId = userId;
  const SendOptions inFront{.message = StringTable::GetString("webrequest.gearProgress")};
  // On failure the command ends here: result keeps its default, Failure, and no handler runs. The
  // name ::inSilence is the global options object, not the member.
  if (!co_await Send(this, request, inSilence ? ::inSilence : inFront)) co_return;
  result = CommandResult::Success;
  if (userId.empty() || PlayerLogic::PlayerIsYou(userId)) {
    GearLogic::HandleGearProgress(*request->response, updateBlip);
  } else {
    GearLogic::HandleOtherPlayersGearProgress(*request->response, userId);
  }
}
