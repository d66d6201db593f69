/*
 * A deep link for creating a game, by default with Home as its exit and both options off.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct CreateMPGameDeepLink : DeepLink {
  enum class ExitLink { Home, PlayMenu, TurfWar };
  ExitLink exitLink = ExitLink::Home;
  bool playFriends = false, omitFTE = false;
};
