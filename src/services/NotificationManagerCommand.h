#pragma once
#include "core/NotBuilt.h"

// News that slide in over whatever the player does.
namespace NotificationManagerCommand {
inline void CreateAndRun() { NotBuilt("news over the screens"); }
inline void ReleaseDelayedNotifications() { NotBuilt("services: news that were held back during a game"); }
inline void EnableDelayedNotifications() { NotBuilt("services: holding news back during a game"); }
}  // namespace NotificationManagerCommand
