#pragma once
#include <optional>
#include <string>
#include <vector>

#include "core/terms/TopMenuPlayEntryMode.h"
#include "state/player/PlayerWide.h"

// A game mode as shown in the play menu.
struct TopMenuPlayEntryProperties {
  std::string name, description;
  TopMenuPlayEntryMode mode = TopMenuPlayEntryMode::None;
  bool isMultiplayer = false;
  std::string icon;
};

namespace TopMenuLogic {
using Modes = std::vector<TopMenuPlayEntryMode>;

std::optional<TopMenuPlayEntryProperties> FindProperties(TopMenuPlayEntryMode mode);

// The enabled modes in menu order. The shootout is missing: the menu adds it.
Modes DeviceOrder();  // for the swing device in use
Modes NormalOrder();
Modes SkytrakOrder();
Modes PhigolfOrder();
// For the two tabs on desktops, including the shootout.
Modes DesktopMultiplayerOrder();
Modes DesktopSinglePlayerOrder();

inline PlayerWide<int> focusedCardIndex;  // of the card that was chosen last
}  // namespace TopMenuLogic
