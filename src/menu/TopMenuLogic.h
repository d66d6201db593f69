#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/terms/TopMenuPlayEntryMode.h"
#include "state/player/PlayerWide.h"

// What the play menu offers.
struct TopMenuPlayEntryProperties {
  std::string name, description;
  TopMenuPlayEntryMode mode = TopMenuPlayEntryMode::None;
  bool isMultiplayer = false;
  std::string icon;
};

namespace TopMenuLogic {
using Modes = std::vector<TopMenuPlayEntryMode>;

std::optional<TopMenuPlayEntryProperties> FindProperties(TopMenuPlayEntryMode mode);

// In the order of the menu, as the configuration switches them on. Shootouts aren't among them: the menu adds them.
Modes DeviceOrder();  // for the swing device in use
Modes NormalOrder();
Modes SkytrakOrder();
Modes PhigolfOrder();
// Those of the desktop's two tabs, with the shootout.
Modes DesktopMultiplayerOrder();
Modes DesktopSinglePlayerOrder();

inline PlayerWide<int> focusedCardIndex;  // of the card that was chosen last
}  // namespace TopMenuLogic
