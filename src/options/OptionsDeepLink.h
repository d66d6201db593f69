#pragma once
#include "core/deeplinks/DeepLink.h"

struct OptionsDeepLink : DeepLink {};
