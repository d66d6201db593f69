#pragma once
#include "core/NotBuilt.h"

// Invitations to games, from wherever they arrive.
namespace InvitationManager {
inline void Create() { NotBuilt("invitations"); }
}  // namespace InvitationManager
