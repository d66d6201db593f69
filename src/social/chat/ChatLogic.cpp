#include "social/chat/ChatLogic.h"

#include "core/strings/StringTable.h"
#include "net/api/social/SendChatMessageRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "services/EventLogic.h"
#include "social/chat/BaseChatPanel.h"
#include "state/player/PlayerLogic.h"

namespace ChatLogic {
std::string UserIdOfActor(std::int32_t actorNr) {
  const auto& game = ClientSession::Instance().activeRavorerGame;
  const auto actor = game ? RavorerLogic::FindActorByNum(*game, actorNr) : nullptr;
  return actor ? actor->userId : "";
}

Routine SendInput(Ref<BaseCommand> chat, Ref<BaseChatPanel> panel) {
  const auto request = New<SendChatMessageRequest>();
  request->chatMessage = panel->chatInput->Value();
  if (request->chatMessage.empty()) co_return;
  if (!co_await Send(chat, request, StringTable::GetString("webrequest.sendingmessage"))) co_return;
  AddLocalLine(*panel, request->response->filteredMessage);
  panel->chatInput->SetValue("");
}

void AddLocalLine(BaseChatPanel& panel, const std::string& escapedText) {
  const auto line = std::make_shared<ChatMessage>(*PlayerLogic::CurrentPlayer(), escapedText, true);
  ClientSession::Instance().chatMessages.push_back(line);
  panel.Add(line);
}

void AnnounceSwitch(BaseChatPanel& panel, bool isOn, const std::string& location) {
  isOn ? panel.AddChatEnabledMessage() : panel.AddChatDisabledMessage();
  EventLogic::LogEvent(isOn ? "ChatTurnOn" : "ChatTurnOff", "SettingsChange", isOn ? "ChatOn" : "ChatOff", {}, {},
                       {{"location", location}});
}
}  // namespace ChatLogic
