#pragma once
#include <cstdint>
#include <memory>
#include <string>

struct Player;
struct PublicMessageEvent;

// A line of the chat of a game or a lobby.
struct ChatMessage {
  bool isLocal = false;  // written by the player
  bool hasBeenSeen = false, isBlocked = false;
  bool addedToDisplay = false;  // A line is placed once, in whichever panel takes it first.
  std::string userId, userName, imageUrl, message;
  std::int32_t actorNr = 0;  // of the sender in the game-server game

  ChatMessage(const PublicMessageEvent& event, bool isLocal);
  ChatMessage(const Player& sender, const std::string& text, bool isLocal);

  bool UpdateBlockedStatus();  // looks up the sender if needed, and returns `isBlocked`

 private:
  void FindSender();
};

using ChatMessagePtr = std::shared_ptr<ChatMessage>;

namespace ChatLogic {
std::string UserIdOfActor(std::int32_t actorNr);  // empty for one who isn't in the game-server game
}
