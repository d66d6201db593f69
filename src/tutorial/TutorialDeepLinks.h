#pragma once
#include "core/deeplinks/DeepLink.h"

struct PlayFTEDeepLink : DeepLink {};
struct EnterMandatoryFTEDeepLink : DeepLink {};
