#include "net/transport/game/StartSwingDeviceSessionCommand.h"

#include "core/app/FrontEnd.h"
#include "core/strings/StringTable.h"
#include "net/api/devices/StartSwingDeviceSessionRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"

Ref<StartSwingDeviceSessionCommand> StartSwingDeviceSessionCommand::CreateImmediate() {
  const auto command = Create(nullptr);
  command->isPastQueue = true;
  return command;
}

Routine StartSwingDeviceSessionCommand::RunInternal() {
  const auto session = ClientSession::Instance().swingDeviceSession;
  *session = {};
  const SwingDeviceType device = SwingDeviceManager::swingDeviceMode();
  const auto request = New<StartSwingDeviceSessionRequest>(device);
  if (isPastQueue) request->executionMode = RavorerRequest::ExecutionMode::Immediate;
  const bool isAnswered = co_await Send(
      this, request,
      {.message = StringTable::GetString("webrequest.startSkyTrakSession"), .allowCancel = CancelFlags::AfterError});
  if (isAnswered && request->response->swingDeviceSessionId) {
    *session = {request->response->swingDeviceSessionId, device};
    co_return;
  }
  SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::None);
  SwingDeviceManager::SelectDevice(SwingDeviceType::None);
  FrontEnd::Restart();
  co_await Until([] { return false; });  // never ends: the client restarts
}
