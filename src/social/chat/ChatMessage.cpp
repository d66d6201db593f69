#include "social/chat/ChatMessage.h"

#include "engine/web/WebForm.h"
#include "net/events/SocialEvents.h"
#include "social/FriendsLogic.h"
#include "social/chat/ChatLogic.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"

ChatMessage::ChatMessage(const PublicMessageEvent& event, bool isLocal)
    : isLocal(isLocal),
      hasBeenSeen(isLocal),
      userName(event.sender),
      message(UnescapeUrl(event.message)),
      actorNr(event.sourceActorNum) {
  if (!GameLogic::IsActiveVelMoraGame()) FindSender();
}

ChatMessage::ChatMessage(const Player& sender, const std::string& text, bool isLocal)
    : isLocal(isLocal),
      hasBeenSeen(isLocal),
      userId(sender.userId),
      userName(sender.username),
      imageUrl(sender.DisplayImageUrl()),
      message(UnescapeUrl(text)) {}

// In a lobby the game that has the players' pictures is yet to begin.
void ChatMessage::FindSender() {
  if (userId.empty()) userId = ChatLogic::UserIdOfActor(actorNr);
  if (userId.empty() || !imageUrl.empty() || !GameLogic::HasGameSession()) return;
  if (const auto player = GameLogic::TryGetMultiplayerByUserId(userId)) imageUrl = player->DisplayImageUrl();
}

bool ChatMessage::UpdateBlockedStatus() {
  FindSender();
  return isBlocked = !userId.empty() && FriendsLogic::IsPlayerBlocked(userId);
}
