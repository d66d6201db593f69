#pragma once
#include <memory>

#include "core/NotBuilt.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

struct Invitation;

// Invitations to games, from wherever they arrive.
namespace InvitationManager {
inline ProcessWide<Event<void(const std::shared_ptr<Invitation>&)>> onInviteEvents;  // one came, changed or went

inline void Create() { NotBuilt("invitations"); }
}  // namespace InvitationManager
