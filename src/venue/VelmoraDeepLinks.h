#pragma once
#include <string>

#include "core/events/DeepLink.h"

struct JoinVelmoraGameDeepLink : DeepLink {
  std::string actorSessionId;
};
struct VelmoraRoomDeepLink : DeepLink {};
// Not for the main menu. Nothing in the game uses it yet.
struct JoinInvitedVelmoraGameDeepLink : DeepLink {};
