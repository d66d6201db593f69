#include "shop/gear/GearProgressCommand.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"

Ref<GearProgressCommand> GearProgressCommand::CreateForUserId(BaseCommand* parent, const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userId = userId;
  return command;
}

// The screens read any player's pieces from the signed-in player's list, until their own are loaded again.
Routine GearProgressCommand::RunInternal() {
  const auto request = New<GetGearProgressRequest>();
  request->userId = userId;
  const auto runner =
      co_await Call(ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.gearProgress")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  result = CommandResult::Success;
  PlayerLogic::CurrentPlayer()->playerGearProgress.allGearProgressData = request->response->allGearProgress;
  HeaderCommand* const header = HeaderCommand::Instance();
  if (header && userId.empty()) header->SetProfileBlip();
}
