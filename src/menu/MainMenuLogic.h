#pragma once
#include <cstdint>

#include "state/player/PlayerWide.h"

// Small rules of the main menu.
namespace MainMenuLogic {
// Entries into the menu: how many in this run, and whether it is the first on this device for this player.
void MarkFirstTimeInMainMenu();
std::int32_t MenuEntranceCount();
bool isFirstTimeInMainMenu();
inline PlayerWide<bool> HasInitialGearProgress;  // since the player has signed in

bool ShouldDisplayJoinClubDialog();  // for players who may join a club and aren't in one
bool ShouldDisplayJoinClubDialogInMainScreen();
bool SkipShowingRentalExpiration();

// Events under way
bool ShowdownActive();
bool ClashActive();
bool WinnersCircleEvent();
inline bool ClashAndShowdown() { return ClashActive() && ShowdownActive(); }
inline bool ShowdownAndWinnersCircle() { return ShowdownActive() && WinnersCircleEvent(); }
}  // namespace MainMenuLogic
