#pragma once
#include "core/events/DeepLink.h"

struct ExitDeviceModeDeepLink : DeepLink {};  // returns to touch play; handled by the home screen
