#pragma once
#include "core/events/DeepLink.h"

struct OptionsDeepLink : DeepLink {};
