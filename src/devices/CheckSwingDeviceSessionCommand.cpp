/*
 * Brings the player's session on the server in line with the swing device in use.
 * CheckSessionState sorts the session held by ClientSession into none, valid or invalid. ShouldRun
 * compares that with the state wanted for the current mode, and RunInternal ends an unsuitable
 * session before it starts a new one.
 */
#include "devices/CheckSwingDeviceSessionCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/devices/EndSwingDeviceSessionRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/StartSwingDeviceSessionCommand.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingDeviceSession.h"

static SwingDeviceSession& Session() { return *ClientSession::Instance().swingDeviceSession; }

Routine EndSwingDeviceSessionCommand::RunInternal() {
  // A session that the server doesn't know has ended, too.
  co_await Send(this, New<EndSwingDeviceSessionRequest>(Session().swingDeviceType),
                {.message = StringTable::GetString("webrequest.endSkyTrakSession"),
                 .allowCancel = CancelFlags::AfterError,
                 .shouldShowFailure = Except(ServerError::PlayerSwingDeviceSessionNotValid)});
  // Cleared last, because the request takes the device type from this session.
  Session() = {};
}

CheckSwingDeviceSessionCommand::SessionState CheckSwingDeviceSessionCommand::CheckSessionState() {
  if (!Session().id) return SessionState::None;
  return SwingDeviceLogic::IsValidSwingDeviceSession() ? SessionState::Valid : SessionState::Invalid;
}
bool CheckSwingDeviceSessionCommand::ShouldRun() {
  // Device mode wants a valid session, and play without a device wants none. So an invalid session
  // calls for a run in both modes, a valid one only outside device mode.
  return CheckSessionState() != (SwingDeviceManager::IsDeviceMode() ? SessionState::Valid : SessionState::None);
}

Routine CheckSwingDeviceSessionCommand::RunInternal() {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  // Read once, before the session is ended. An invalid session therefore passes both tests in
  // device mode: it is ended, then replaced by a new one.
  const SessionState state = CheckSessionState();
  if (state == SessionState::Invalid || (!isDeviceMode && state != SessionState::None)) {
    co_await Call(EndSwingDeviceSessionCommand::Create(this));
  }
  if (isDeviceMode && state != SessionState::Valid) co_await Call(StartSwingDeviceSessionCommand::Create(this));
}
