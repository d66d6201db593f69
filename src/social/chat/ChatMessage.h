#pragma once
#include <cstdint>
#include <string>

struct Player;
struct PublicMessageEvent;

// A line of the chat of a game or a lobby.
struct ChatMessage {
  bool isLocal = false;  // written by the player
  bool hasBeenSeen = false, isBlocked = false, addedToDisplay = false;
  std::string userId, userName, imageUrl, message;
  std::int32_t actorNr = 0;  // of the sender in the game-server game

  ChatMessage(const PublicMessageEvent& event, bool isLocal);
  ChatMessage(const Player& sender, const std::string& text, bool isLocal);
};
