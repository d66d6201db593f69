#pragma once
#include "core/deeplinks/DeepLink.h"

struct FriendsDeepLink : DeepLink {};
struct InvitesDeepLink : DeepLink {};
