#pragma once
#include "core/deeplinks/DeepLink.h"

struct Invitation;

struct JoinMPGameDeepLink : DeepLink {
  std::shared_ptr<Invitation> invitation;
};
struct PlayMpGameDeepLink : DeepLink {};
