#pragma once
#include "core/events/DeepLink.h"

struct SaveAccountDeepLink : DeepLink {};
