/*
 * Builds chat lines from a network event or from a known player, and finds out who wrote them. An
 * event brings an actor number and a name, so FindSender turns the number into a user id, and the
 * id into a picture. UpdateBlockedStatus repeats that search, which completes lines whose sender
 * couldn't be found earlier.
 */
#include "social/chat/ChatMessage.h"

#include "data/MediaProvider.h"
#include "engine/web/WebForm.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "social/FriendsLogic.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"

std::string ChatLogic::UserIdOfActor(std::int32_t actorNr) {
  const auto& game = ClientSession::Instance().activeRavorerGame;
  const auto actor = game ? RavorerLogic::FindActorByNum(*game, actorNr) : nullptr;
  return actor ? actor->userId : "";
}

ChatMessage::ChatMessage(const PublicMessageEvent& event, bool isLocal)
    : isLocal(isLocal),
      hasBeenSeen(isLocal),
      userName(event.sender),
      message(UnescapeUrl(event.message)),
      actorNr(event.sourceActorNum) {
  // Otherwise the search waits until UpdateBlockedStatus is called.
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
  // Without an id there is nothing to look up, and a picture once found is kept.
  if (userId.empty() || !imageUrl.empty()) return;
  const auto player = GameLogic::HasGameSession() ? GameLogic::TryGetMultiplayerByUserId(userId) : nullptr;
  imageUrl = player ? player->DisplayImageUrl() : MediaProvider::GetProfileImageUrl(userId);
}

bool ChatMessage::UpdateBlockedStatus() {
  FindSender();
  // A sender whose id is still unknown counts as not blocked.
  return isBlocked = !userId.empty() && FriendsLogic::IsPlayerBlocked(userId);
}
