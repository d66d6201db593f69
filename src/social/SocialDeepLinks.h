#pragma once
#include "core/events/DeepLink.h"

struct Invitation;

struct FriendsDeepLink : DeepLink {};
struct InvitesDeepLink : DeepLink {
  std::shared_ptr<Invitation> invitation;  // opened by the player, or null
};
