/*
 * Two kinds of link that add no data and differ only in type.
 */
#pragma once
#include "core/events/DeepLink.h"

struct EditApparelDeepLink : DeepLink {};
struct AvatarCustomizationDeepLink : DeepLink {};
