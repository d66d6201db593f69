#pragma once
#include "core/events/DeepLink.h"

struct FriendsDeepLink : DeepLink {};
struct InvitesDeepLink : DeepLink {};
