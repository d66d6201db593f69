#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "state/player/PlayerWide.h"

struct BuddyItem;
struct ChatMessage;
struct TournamentRoundClosedEvent;
struct TurfWarEndEvent;

// What the server tells of its own accord changes the session, whatever screen is shown.
namespace SessionLogic {
inline ProcessWide<Event<void()>> onUrgentMessage;
inline ProcessWide<Event<void(const BuddyItem&)>> onFriendEvent;
inline ProcessWide<Event<void(const ChatMessage&)>> onChatMessageAdded;

// How a turf war has ended, until the player is told: nobody is during a game.
inline PlayerWide<std::shared_ptr<const TurfWarEndEvent>> untoldTurfWarEnd;

// That the tournament of a game has ended, until its player is told: nobody is during a stroke.
inline PlayerWide<std::shared_ptr<const TournamentRoundClosedEvent>> untoldClosedRound;

void ListenToEvents();  // once, however often it is called; until the player signs out
void IgnoreEvents();
}  // namespace SessionLogic
