#include "progression/SetPlayerMobileProgressionCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/progression/SetPlayerMobileProgressionRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "progression/PlayerProgression.h"

Ref<SetPlayerMobileProgressionCommand> SetPlayerMobileProgressionCommand::Create(BaseCommand* parent,
                                                                                 std::vector<std::string> names) {
  const auto command = TypedBaseCommand::Create(parent);
  command->names = std::move(names);
  return command;
}

Routine SetPlayerMobileProgressionCommand::RunInternal() {
  const auto request = New<SetPlayerMobileProgressionRequest>(names);
  const auto runner = ExecuteRequestCommand::Create(
      this, request, StringTable::GetString("webrequest.setplayermobileprogressionrequest"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  PlayerProgression::ClearLocalPlayerProgression(request->response->mobileProgression, names);
}

Routine SetPlayerMobileProgressionCommand::TryPersistLocal(Ref<BaseCommand> parent) {
  const auto bits = PlayerProgression::TryGetLocal();
  if (bits) co_await Call(Create(parent, PlayerProgression::GetProgressionKeys(*bits)));
}
