#include "social/chat/ChatLogic.h"

#include "core/strings/StringTable.h"
#include "engine/data/Utf8.h"
#include "net/api/social/SendChatMessageRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "services/EventLogic.h"
#include "social/chat/BaseChatPanel.h"
#include "state/player/PlayerLogic.h"

namespace ChatLogic {
std::string AsOneShortLine(std::string_view written, std::size_t longest) {
  constexpr std::size_t mostBytesOfCharacter = 4;
  std::u32string characters = FromUtf8(written.substr(0, (longest + 1) * mostBytesOfCharacter));
  if (characters.size() > longest) characters = characters.substr(0, longest) + U'…';
  const auto isControl = [](char32_t c) { return c < 0x20 || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029; };
  std::ranges::replace_if(characters, isControl, U' ');
  return ToUtf8(characters);
}

std::string UserIdOfActor(std::int32_t actorNr) {
  const auto& game = ClientSession::Instance().activeRavorerGame;
  const auto actor = game ? RavorerLogic::FindActorByNum(*game, actorNr) : nullptr;
  return actor ? actor->userId : "";
}

Routine SendInput(Ref<BaseCommand> chat, Ref<BaseChatPanel> panel) {
  const auto request = New<SendChatMessageRequest>();
  request->chatMessage = panel->chatInput->Value();
  if (request->chatMessage.empty() || request->chatMessage == panel->messageOnItsWay) co_return;
  panel->messageOnItsWay = request->chatMessage;
  unsentLine->clear();  // the next panel would send it once more
  // The shot that the others play meanwhile stays in sight.
  constexpr double usualWait = 3;
  const bool isSent = co_await Send(
      chat, request,
      {.message = StringTable::GetString("webrequest.sendingmessage"), .minimumProgressPanelTime = usualWait});
  if (panel->messageOnItsWay == request->chatMessage) panel->messageOnItsWay.clear();
  if (!isSent) {
    *unsentLine = panel->chatInput->Value();
    co_return;
  }
  AddLocalLine(*panel, request->response->filteredMessage);
  if (panel->chatInput->Value() == request->chatMessage) panel->chatInput->SetValue("");  // else it is the next one
}

void AddLocalLine(BaseChatPanel& panel, const std::string& escapedText) {
  const auto line = std::make_shared<ChatMessage>(*PlayerLogic::CurrentPlayer(), escapedText, true);
  ClientSession::Instance().chatMessages.push_back(line);
  panel.Add(line);
}

void EndChat() {
  ClientSession::Instance().chatMessages.clear();
  unsentLine->clear();
}

void AnnounceSwitch(BaseChatPanel& panel, bool isOn, const std::string& location) {
  isOn ? panel.AddChatEnabledMessage() : panel.AddChatDisabledMessage();
  EventLogic::LogEvent(isOn ? "ChatTurnOn" : "ChatTurnOff", "SettingsChange", isOn ? "ChatOn" : "ChatOff", {}, {},
                       {{"location", location}});
}
}  // namespace ChatLogic
