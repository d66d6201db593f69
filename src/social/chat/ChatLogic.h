#pragma once
#include <string>
#include <vector>

#include "state/player/PlayerWide.h"

class BaseChatPanel;

// Code shared by the chats of games and lobbies.
namespace ChatLogic {
// Other players can send anything: line breaks could fake a second message, and long texts take time to lay out.
std::string AsOneShortLine(std::string_view written, std::size_t longest);

void SendInput(BaseChatPanel& panel);
void AddLocalLine(const std::string& escapedText);  // to the session's list and the panel, if there is one

inline PlayerWide<std::string> unsentLine;  // the input's text, kept between panels
// Lines that couldn't be sent return to the input field one by one, whenever the field is empty. After the player has
// sent or deleted a line, the panel waits for a pause in typing.
void GiveBack(const std::vector<std::string>& lines);
void OfferFailedLine(BaseChatPanel& panel);
void EndChat();  // the next room begins without lines

void AnnounceSwitch(BaseChatPanel& panel, bool isOn, const std::string& location);  // adds a row and logs the change
}  // namespace ChatLogic
