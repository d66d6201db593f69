#pragma once
#include <string>
#include <vector>

#include "state/player/PlayerWide.h"

class BaseChatPanel;

// What the chat of a game and that of a lobby do alike.
namespace ChatLogic {
// Others can send anything. Without breaks a line can't pose as a second one, and a short one is laid out at once.
std::string AsOneShortLine(std::string_view written, std::size_t longest);
std::string UserIdOfActor(std::int32_t actorNr);  // empty for one who isn't in the game-server game

void SendInput(BaseChatPanel& panel);
void AddLocalLine(const std::string& escapedText);  // to the session's list and the panel, if there is one

inline PlayerWide<std::string> unsentLine;  // half-written, in the lobby or in the match
// What couldn't be sent comes back line by line, each when the field is empty: what was typed since stays whole. After
// one that is sent or deleted, the panel waits for a pause.
void GiveBack(const std::vector<std::string>& lines);
void OfferFailedLine(BaseChatPanel& panel);
void EndChat();  // the next room begins without lines

void AnnounceSwitch(BaseChatPanel& panel, bool isOn, const std::string& location);  // with a row, and to analytics
}  // namespace ChatLogic
