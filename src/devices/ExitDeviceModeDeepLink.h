#pragma once
#include "core/deeplinks/DeepLink.h"

struct ExitDeviceModeDeepLink : DeepLink {};  // back to playing on the screen; home sees to it
