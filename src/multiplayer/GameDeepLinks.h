/*
 * Two deep links into multiplayer games: one carries a shared invitation, null by default, the
 * other no data.
 */
#pragma once
#include "core/events/DeepLink.h"

struct Invitation;

struct JoinMPGameDeepLink : DeepLink {
  std::shared_ptr<Invitation> invitation;
};
struct PlayMpGameDeepLink : DeepLink {};
