#include "social/chat/ChatMessage.h"

#include "data/MediaProvider.h"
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

// In a lobby there is no game session yet, so the picture is found by the user id.
void ChatMessage::FindSender() {
  if (userId.empty()) userId = ChatLogic::UserIdOfActor(actorNr);
  if (userId.empty() || !imageUrl.empty()) return;
  const auto player = GameLogic::HasGameSession() ? GameLogic::TryGetMultiplayerByUserId(userId) : nullptr;
  imageUrl = player ? player->DisplayImageUrl() : MediaProvider::GetProfileImageUrl(userId);
}

bool ChatMessage::UpdateBlockedStatus() {
  FindSender();
  return isBlocked = !userId.empty() && FriendsLogic::IsPlayerBlocked(userId);
}
