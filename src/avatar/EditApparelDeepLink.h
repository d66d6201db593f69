#pragma once
#include "core/deeplinks/DeepLink.h"

struct EditApparelDeepLink : DeepLink {};
struct AvatarCustomizationDeepLink : DeepLink {};
