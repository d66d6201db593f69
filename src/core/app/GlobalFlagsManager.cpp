/*
 * Keeps one copy of the shared flags, default-constructed until Init() replaces it.
 */
#include "core/app/GlobalFlagsManager.h"

#include "engine/object/ProcessWide.h"

namespace GlobalFlagsManager {
static ProcessWide<SharedFlags> flags;

const SharedFlags& Flags() { return *flags; }
void Init(const SharedFlags& shared) { *flags = shared; }
}  // namespace GlobalFlagsManager
