#pragma once
#include "core/config/EnvironmentConfig.h"
#include "engine/object/Routine.h"

// The sizes that the window or the screen can take, and the size that the player has saved.
namespace ScreenResolutionLogic {
using Resolution = EnvironmentConfig::ScreenResolution;

std::vector<Resolution> AllFumResolutions();  // ends with the current size if the configuration lacks it
int NumberOfResolutions();
std::optional<Resolution> GetResolutionByIndex(int index);  // absent outside the list
int GetResolutionIndexFromScreenSize();
bool IsAllowedScreenResolution(const Resolution& resolution, bool fullscreen);

Routine SetResolution(int width, int height, bool fullscreen);  // gives the display a second to change
void SaveResolution(int width, int height, bool fullscreen);
void RestoreResolution();  // the saved size, if it still fits the screen

// True if no size is saved, or if the saved one no longer fits the screen.
bool ShouldPromptForResolution();
}  // namespace ScreenResolutionLogic
