#pragma once
#include "core/events/DeepLink.h"

struct CreateMPGameDeepLink : DeepLink {
  enum class ExitLink { Home, PlayMenu, TurfWar };
  ExitLink exitLink = ExitLink::Home;
  bool playFriends = false, omitFTE = false;
};
