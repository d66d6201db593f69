#pragma once
#include "core/config/EnvironmentConfig.h"
#include "engine/object/Routine.h"

// The sizes that the window or the screen can take, and the one that the player has kept.
namespace ScreenResolutionLogic {
using Resolution = EnvironmentConfig::ScreenResolution;

std::vector<Resolution> AllFumResolutions();  // ends with that of now, when it is none of the others
int NumberOfResolutions();
std::optional<Resolution> GetResolutionByIndex(int index);  // absent outside the list
int GetResolutionIndexFromScreenSize();
bool IsAllowedScreenResolution(const Resolution& resolution, bool fullscreen);

Routine SetResolution(int width, int height, bool fullscreen);  // leaves the display time to follow
void SaveResolution(int width, int height, bool fullscreen);
void RestoreResolution();  // the one that was saved, if the screen still has room for it

// The player should choose: nothing is kept, or it doesn't fit the screen any more.
bool ShouldPromptForResolution();
}  // namespace ScreenResolutionLogic
