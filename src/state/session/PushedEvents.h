#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "state/player/PlayerWide.h"

struct BuddyItem;
struct ChatMessage;
struct TournamentRoundClosedEvent;
struct TurfWarEndEvent;

// Applies the events that the server pushes to the session, independent of the current screen.
namespace SessionLogic {
inline ProcessWide<Event<void()>> onUrgentMessage;
inline ProcessWide<Event<void(const BuddyItem&)>> onFriendEvent;
inline ProcessWide<Event<void(const ChatMessage&)>> onChatMessageAdded;

// The end of a turf war that the player hasn't been told of yet. Never shown during a game.
inline PlayerWide<std::shared_ptr<const TurfWarEndEvent>> untoldTurfWarEnd;

// The end of a game's tournament round that the player hasn't been told of yet. Never shown during a stroke.
inline PlayerWide<std::shared_ptr<const TournamentRoundClosedEvent>> untoldClosedRound;

void ListenToEvents();  // until the player signs out; can be called repeatedly
void IgnoreEvents();
}  // namespace SessionLogic
