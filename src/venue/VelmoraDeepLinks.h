#pragma once
#include <string>

#include "core/events/DeepLink.h"

struct JoinVelmoraGameDeepLink : DeepLink {
  std::string actorSessionId;
};
struct VelmoraRoomDeepLink : DeepLink {};
struct JoinInvitedVelmoraGameDeepLink : DeepLink {};  // not for the main menu
