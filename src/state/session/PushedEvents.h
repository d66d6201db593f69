#pragma once
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

struct BuddyItem;
struct ChatMessage;

// What the server tells of its own accord changes the session, whatever screen is shown.
namespace SessionLogic {
inline ProcessWide<Event<void()>> onUrgentMessage;
inline ProcessWide<Event<void(const BuddyItem&)>> onFriendEvent;
inline ProcessWide<Event<void(const ChatMessage&)>> onChatMessageAdded;

void ListenToEvents();  // once, however often it is called; until the player signs out
void IgnoreEvents();
}  // namespace SessionLogic
