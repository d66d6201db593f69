#pragma once
#include <vector>

#include "data/DefinitionFile.h"

// The tools of those who make figures run in scenes of their own, without the game's front end.
namespace AvatarTools {
inline constexpr const char* sceneNames[] = {"AvatarViewer", "WearableIcons"};
void RegisterScenes();

void StartServices();                       // against the environment "Dev"
std::vector<DefinitionFile> AvatarFiles();  // what both need
Routine Download(std::vector<DefinitionFile> files);
}  // namespace AvatarTools
