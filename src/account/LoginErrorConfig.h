#pragma once
#include "core/NotBuilt.h"

// How failed sign-ins are explained.
namespace LoginErrorConfig {
inline void Init() { NotBuilt("the texts of failed sign-ins"); }
}  // namespace LoginErrorConfig
