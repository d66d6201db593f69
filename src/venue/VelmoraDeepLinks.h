#pragma once
#include <string>

#include "core/deeplinks/DeepLink.h"

struct JoinVelmoraGameDeepLink : DeepLink {
  std::string actorSessionId;
};
struct VelmoraRoomDeepLink : DeepLink {};
