/*
 * Waits for a registration id, stores it and can send it to the game server. One of the two
 * callbacks ends the wait by clearing `waitingForToken`.
 */
#include "services/push/RegisterGCMCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "net/api/session/AddRegistrationIdRequest.h"
#include "net/transport/Send.h"
#include "services/push/PushNotificationManager.h"

Routine RegisterGCMCommand::RunInternal() {
  PushNotificationManager::Register();
  waitingForToken = true;
  // Without a callback the command ends after five seconds, with no error.
  const RealSeconds timeOut(5);
  while (waitingForToken && timeOut.KeepWaiting()) co_await NextFrame();
}

void RegisterGCMCommand::GCMRegistrationSucceded(const std::string& registrationId) {
  waitingForToken = false;
  Settings::SetText(PlayerPrefsKey::GCMRegistrationId, registrationId);
}
// An id stored earlier is kept.
void RegisterGCMCommand::GCMRegistrationFailed(const std::string& error) {
  waitingForToken = false;
  DebugUtils::Log("RegisterGCMCommand: Unable to register:" + error);
}

// Sends whatever id is stored, which may come from an earlier run or be empty.
Routine RegisterGCMCommand::SendDeviceToken() {
  const auto request = New<AddRegistrationIdRequest>(PushNotificationManager::GetDeviceToken());
  co_await Send(this, request, StringTable::GetString("webrequest.addingDeviceToken"));
}
