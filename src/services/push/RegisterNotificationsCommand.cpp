/*
 * Subscribes the game to push messages and passes device tokens on to the server. OnRun first
 * decides whether to subscribe at all; from then on the client's events drive the work, and a new
 * token starts its own send routine. Outcomes only go to the log, with no retry here after a
 * failure.
 */
#include "services/push/RegisterNotificationsCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "engine/outside/PushClient.h"
#include "net/api/session/AddFirebaseTokenRequest.h"
#include "net/transport/Send.h"
#include "services/CrashlyticsJex.h"

static void LogPush(const std::string& text) { Log(LogLevel::Debug, text, "push"); }
static void LogOutcome(const std::string& step, bool isSuccess) {
  LogPush(step + (isSuccess ? " succeeded" : " failed"));
}

// Messages that arrive while the game runs are only logged.
static void OnMessageReceived(const PushClient::Message& message) {
  LogPush("Received a message: " + message.rawData);
  if (message.notification) {
    LogPush("title: " + message.notification->title);
    LogPush("body: " + message.notification->body);
  }
  if (!message.sender.empty()) LogPush("from: " + message.sender);
  if (!message.link.empty()) LogPush("link: " + message.link);
  for (const auto& [key, value] : message.data) LogPush("  " + key + ": " + value);
}

void RegisterNotificationsCommand::OnRun() {
  // A run driven by an automatic script gets no subscription, and so no question about permission.
  if (AutoScriptRunner::IsPresent()) return;
  if (!CrashlyticsJex::IsInitialized()) {
    DebugUtils::LogWarning("No subscription to push messages: the platform's services are not ready");
    return;
  }
  SubscribeToMessagingEvents();
}

void RegisterNotificationsCommand::SubscribeToMessagingEvents() {
  PushClient& client = PushClient::Instance();
  // Both handlers are added before the two requests below, so a token or message that these set
  // off finds them in place.
  client.onMessageReceived.Add(this, OnMessageReceived);
  client.onTokenReceived.Add(this, &RegisterNotificationsCommand::OnTokenReceived);
  client.Subscribe("all", [](bool isSuccess) { LogOutcome("Subscribing", isSuccess); });
  client.RequestPermission([](bool isSuccess) { LogOutcome("Asking for permission", isSuccess); });
}

void RegisterNotificationsCommand::OnTokenReceived(const std::string& token) {
  LogPush("A token has arrived");
  StartRoutine(SendToken(token));
}

// Takes the token by value: the routine is suspended at co_await, and by then the string that the
// event passed by reference may be gone.
Routine RegisterNotificationsCommand::SendToken(std::string token) {
  const bool isSent =
      co_await Send(this, New<AddFirebaseTokenRequest>(token), StringTable::GetString("webrequest.addingDeviceToken"));
  LogOutcome("Sending the token", isSent);
}
