#pragma once
#include "core/events/DeepLink.h"

struct PlayFTEDeepLink : DeepLink {};
struct EnterMandatoryFTEDeepLink : DeepLink {};
