#include "tutorial/state/SetFteCheckpointCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/progression/SetFteCheckpointRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"

Ref<SetFteCheckpointCommand> SetFteCheckpointCommand::Create(BaseCommand* parent, const std::string& step,
                                                             const std::string& message) {
  const auto command = TypedBaseCommand::Create(parent);
  command->checkpointString = step;
  command->message = message.empty() ? StringTable::GetString("webrequest.updatetutorial") : message;
  return command;
}
Ref<SetFteCheckpointCommand> SetFteCheckpointCommand::CreateForModular(BaseCommand* parent, FTELogic::Module module) {
  const auto command = Create(parent, FTELogic::ProgressionFor(module));
  command->isModular = true;
  return command;
}

Routine SetFteCheckpointCommand::RunInternal() {
  const auto request = New<SetFteCheckpointRequest>(checkpointString, isModular);
  // Tips are also reported during a match, which a short request must not cover with the progress panel.
  if (!co_await Send(this, request, {.message = message, .minimumProgressPanelTime = 3})) {
    ErrorTrackingManager::CustomError("SetFTECheckPointCommand.CompleteFTE -> " + checkpointString + " failed");
    co_return;
  }
  PlayerLogic::HandleFteProgressionResponse(*request->response);
  rewards = request->response->eventResults.rewards;
  additionalXp = request->response->eventResults.additionalXp;
}
