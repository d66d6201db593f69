#pragma once
#include "core/NotBuilt.h"

// The music of menus and tournaments.
namespace MusicCommand {
inline void Create() { NotBuilt("music"); }
}  // namespace MusicCommand
