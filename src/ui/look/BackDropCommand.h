#pragma once
#include "core/NotBuilt.h"
#include "menu/TitlePanel.h"

// The picture behind the menus.
namespace BackDropCommand {
inline void CreateAndRun(const Ref<TitlePanel>& /*titlePanel*/, bool /*forceNewInstance*/) { NotBuilt("the backdrop"); }
}  // namespace BackDropCommand
