#include "menu/SystemMessageCommand.h"

#include "account/signin/LoginLoaderPanel.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/Targets.h"
#include "net/api/social/GetMessageRequest.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "services/credits/EarnCreditsDeepLink.h"
#include "shop/StoreDeepLinks.h"
#include "ui/links/ExternalLinkLogic.h"

using MessageType = MarkMessageAsReadRequest::MessageType;
using Targets::To;

static constexpr const char* lastShownKey = "LoginPromptShownPlayerPref";

static bool IsTooEarly() {
  if (!PlayerPrefsHelper::GetLong(lastShownKey)) return false;
  const TimeSpan since = DateTime::Now() - DateTime(PlayerPrefsHelper::GetLong(lastShownKey));
  return EnvironmentConfig::Instance().IsDevEnvironment() ? since.TotalMinutes() < 20 : since.TotalHours() < 4;
}

std::string SystemMessageCommand::SystemMessageToDisplay() const {
  const auto& waiting = ClientSession::Instance().pendingMessages;
  const auto urgent = std::ranges::find(waiting, true, &MessageDef::isUrgent);
  if (urgent != waiting.end()) return urgent->messageId;
  return urgentMessagesOnly || waiting.empty() ? "" : waiting.front().messageId;
}

Routine SystemMessageCommand::RunInternal() {
  const std::string id = SystemMessageToDisplay();
  if (id.empty()) co_return OnSkipMessage.Raise();
  const auto request = New<GetMessageRequest>(id);
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.getSystemMessage")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return OnSkipMessage.Raise();

  Message& message = request->response->message;
  if (message.messageId.empty()) {  // the server has forgotten it
    MarkMessageAsReadRequest::Send(MessageType::System, id);
    std::erase_if(ClientSession::Instance().pendingMessages, [&](const auto& one) { return one.messageId == id; });
    co_return OnSkipMessage.Raise();
  }
  message.messageId = id;
  if (!message.isUrgent && IsTooEarly()) co_return OnSkipMessage.Raise();
  co_await ShowMessage(message);
}

Routine SystemMessageCommand::ShowMessage(Message message) {
  OnShowMessage.Raise();
  ErrorTrackingManager::LeaveBreadcrumb("SystemMessage - Showing Login Prompt " + message.name);
  panel = Own(CreateLoginLoaderPanel());
  panel->Init(message);
  const auto clicks = panel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await clicks;
  clicks->DisableDeviceKeys();

  std::erase_if(ClientSession::Instance().pendingMessages,
                [&](const auto& one) { return one.messageId == message.messageId; });
  if (!message.isUrgent) PlayerPrefsHelper::SetLong(lastShownKey, DateTime::Now().Ticks());
  MarkMessageAsReadRequest::Send(MessageType::System, message.messageId);
  panel->Destroy();
  OnSystemMessageComplete.Raise();
  if (clicks->Pop()->name == "ButtonEnter") Follow(message);
}
void SystemMessageCommand::OnSuspend() {
  if (panel) panel->Hide(true);
}
void SystemMessageCommand::OnResume() {
  if (panel) panel->Hide(false);
}

// ---- Where it leads
static DeepLinkPtr Purchase(InAppSubPanel page) {
  return To<PurchaseFlowDeepLink>([&](auto& link) { link.linkPage = page; });
}

// What stands between the marker and the end of the record that it is in.
static std::string ExtractId(const std::string& payload, const std::string& marker) {
  const std::size_t found = payload.find(marker);
  const std::size_t end = payload.find("\"}", found);
  if (found == payload.npos || end == payload.npos) return {};
  return payload.substr(found + marker.size(), end - found - marker.size());
}

static DeepLinkPtr OpenUrl(std::string payload) {
  std::erase_if(payload, [](char letter) { return letter == '"' || letter == '\\'; });
  const std::size_t found = payload.rfind("URL:");
  const std::size_t end = payload.find('}', found);
  if (found == payload.npos || end == payload.npos) return nullptr;
  const std::string url =
      ReplaceAll(payload.substr(found + 4, end - found - 4), "[USERNAME]", EscapeUrl(ClientSession::Instance().userId));
  if (url.find("http") == url.npos) return DeepLinkFactory::GetDeepLinkForURL(url);
  ExternalLinkLogic::OpenUrl(url);
  return nullptr;
}

static DeepLinkPtr FollowPayload(const std::string& payload) {
  if (payload.find("OpenExternalURL") != payload.npos) return OpenUrl(payload);
  if (payload.find("zazuraz") != payload.npos) {
    return To<ZazUrazDeepLink>([&](auto& link) { ReadText(ExtractId(payload, "i="), link.id); });
  }
  if (payload.find("tournament") != payload.npos) {
    return To<TournamentHomeDeepLink>([&](auto& link) { link.tournamentId = ExtractId(payload, "id="); });
  }
  return nullptr;
}

void SystemMessageCommand::Follow(const Message& message) {
  const std::string& type = message.linkType;
  if (type == "3") {
    deepLink = Targets::Tournaments(TournamentHomeDeepLink::Category::ReadyGo);
  } else if (type == "4") {
    deepLink = To<ZazUrazDeepLink>();
  } else if (type == "5") {
    EventLogic::RewardedVideoEvent("EarnFreeCreditsClickedF", "SystemMessage");
    deepLink = To<EarnCreditsDeepLink>();
  } else if (type == "6") {
    deepLink = Purchase(InAppSubPanel::Credits);
  } else if (type == "7") {
    deepLink = FollowPayload(message.json);
  } else if (type == "8") {
    deepLink = Purchase(InAppSubPanel::Coins);
  } else if (type != "0" && type != "1" && type != "2") {
    DebugUtils::LogError("there is no case set for linktype : " + type);
  }
}
