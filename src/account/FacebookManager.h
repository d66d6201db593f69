#pragma once
#include "core/NotBuilt.h"

// The client of the social network.
namespace FacebookManager {
inline void Init() { NotBuilt("the social network"); }
inline void LogOut() {}
constexpr bool IsLoginEnabled() { return false; }
}  // namespace FacebookManager
