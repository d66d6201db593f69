#include "social/chat/ChatMessage.h"

#include "engine/web/WebForm.h"
#include "net/events/SocialEvents.h"
#include "player/Player.h"

ChatMessage::ChatMessage(const PublicMessageEvent& event, bool isLocal)
    : isLocal(isLocal),
      hasBeenSeen(isLocal),
      userName(event.sender),
      message(UnescapeUrl(event.message)),
      actorNr(event.sourceActorNum) {}
ChatMessage::ChatMessage(const Player& sender, const std::string& text, bool isLocal)
    : isLocal(isLocal),
      hasBeenSeen(isLocal),
      userId(sender.userId),
      userName(sender.username),
      message(UnescapeUrl(text)) {}
