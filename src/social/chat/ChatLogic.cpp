/*
 * Takes the text out of a panel's input and hands it to the sending command, adds local lines to
 * the session's list, and puts lines that couldn't be sent back into the input. Such lines wait in
 * a queue, the oldest first: GiveBack fills it and OfferFailedLine takes out one at a time.
 * AsOneShortLine makes received text fit for a single row. EndChat empties the list, the queue and
 * the kept input.
 */
#include "social/chat/ChatLogic.h"

#include <deque>

#include "engine/data/Utf8.h"
#include "net/transport/ClientSession.h"
#include "services/EventLogic.h"
#include "social/chat/BaseChatPanel.h"
#include "social/chat/SendChatLinesCommand.h"
#include "state/player/PlayerLogic.h"

static PlayerWide<std::deque<std::string>> failedLines;

namespace ChatLogic {
std::string AsOneShortLine(std::string_view written, std::size_t longest) {
  constexpr std::size_t mostBytesOfCharacter = 4;
  // A UTF-8 character has at most four bytes, so a limit of 10 decodes up to 44 bytes. That is
  // enough to see an eleventh character, and one split by the cut falls behind it and is dropped.
  std::u32string characters = FromUtf8(written.substr(0, (longest + 1) * mostBytesOfCharacter));
  if (characters.size() > longest) characters = characters.substr(0, longest) + U'…';
  const auto isControl = [](char32_t c) { return c < 0x20 || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029; };
  std::ranges::replace_if(characters, isControl, U' ');
  return ToUtf8(characters);
}

void SendInput(BaseChatPanel& panel) {
  const std::string line = panel.chatInput->Value();
  if (line.empty()) return;
  panel.chatInput->SetValue("");  // cleared at once, so that a second press doesn't send the line again
  SendChatLinesCommand::Send(line);
}

void AddLocalLine(const std::string& escapedText) {
  const auto line = std::make_shared<ChatMessage>(*PlayerLogic::CurrentPlayer(), escapedText, true);
  // Listed even without a panel, so that a later one can still show it.
  ClientSession::Instance().chatMessages.push_back(line);
  if (BaseChatPanel* panel = *BaseChatPanel::latest) panel->Add(line);
}

void GiveBack(const std::vector<std::string>& lines) {
  failedLines->insert(failedLines->end(), lines.begin(), lines.end());
  if (BaseChatPanel* panel = *BaseChatPanel::latest) OfferFailedLine(*panel);
}

void OfferFailedLine(BaseChatPanel& panel) {
  if (failedLines->empty() || !panel.chatInput->Value().empty()) return;
  // Copied first, since pop_front destroys the string.
  const std::string line = failedLines->front();
  failedLines->pop_front();
  panel.chatInput->SetValue(line);
}

void EndChat() {
  ClientSession::Instance().chatMessages.clear();
  SendChatLinesCommand::CancelSending();
  unsentLine->clear();
  failedLines->clear();
}

void AnnounceSwitch(BaseChatPanel& panel, bool isOn, const std::string& location) {
  if (isOn) {
    panel.AddChatEnabledMessage();
  } else {
    panel.AddChatDisabledMessage();
  }
  EventLogic::LogEvent(isOn ? "ChatTurnOn" : "ChatTurnOff", "SettingsChange", isOn ? "ChatOn" : "ChatOff", {}, {},
                       {{"location", location}});
}
}  // namespace ChatLogic
