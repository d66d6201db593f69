#include "devices/CheckSwingDeviceSessionCommand.h"

#include "core/app/FrontEnd.h"
#include "core/strings/StringTable.h"
#include "net/api/devices/EndSwingDeviceSessionRequest.h"
#include "net/api/devices/StartSwingDeviceSessionRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"

static SwingDeviceSession& Session() { return *ClientSession::Instance().swingDeviceSession; }

Routine StartSwingDeviceSessionCommand::RunInternal() {
  Session() = {};
  const SwingDeviceType device = SwingDeviceManager::swingDeviceMode();
  const auto request = New<StartSwingDeviceSessionRequest>(device);
  const bool isAnswered = co_await Send(
      this, request,
      {.message = StringTable::GetString("webrequest.startSkyTrakSession"), .allowCancel = CancelFlags::AfterError});
  if (isAnswered && request->response->swingDeviceSessionId) {
    Session() = {request->response->swingDeviceSessionId, device};
    co_return;
  }
  SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::None);
  SwingDeviceManager::SelectDevice(SwingDeviceType::None);
  FrontEnd::Restart();
}

Routine EndSwingDeviceSessionCommand::RunInternal() {
  co_await Send(
      this, New<EndSwingDeviceSessionRequest>(Session().id, Session().swingDeviceType),
      {.message = StringTable::GetString("webrequest.endSkyTrakSession"), .allowCancel = CancelFlags::AfterError});
  Session() = {};
}

CheckSwingDeviceSessionCommand::SessionState CheckSwingDeviceSessionCommand::CheckSessionState() {
  if (!Session().id) return SessionState::None;
  return SwingDeviceLogic::IsValidSwingDeviceSession() ? SessionState::Valid : SessionState::Invalid;
}
bool CheckSwingDeviceSessionCommand::ShouldRun() {
  return CheckSessionState() != (SwingDeviceManager::IsDeviceMode() ? SessionState::Valid : SessionState::None);
}

Routine CheckSwingDeviceSessionCommand::RunInternal() {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  const SessionState state = CheckSessionState();
  if (state == SessionState::Invalid || (!isDeviceMode && state != SessionState::None)) {
    co_await Call(EndSwingDeviceSessionCommand::Create(this));
  }
  if (isDeviceMode && state != SessionState::Valid) co_await Call(StartSwingDeviceSessionCommand::Create(this));
}
