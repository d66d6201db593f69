#pragma once
#include "core/events/DeepLink.h"

struct ExitDeviceModeDeepLink : DeepLink {};  // back to playing on the screen; home sees to it
