#pragma once
#include <filesystem>
#include <vector>

#include "data/DefinitionFile.h"

class Picture;

// The tools of those who make figures run in scenes of their own, without the game's front end.
namespace AvatarTools {
inline constexpr const char* sceneNames[] = {"AvatarViewer", "WearableIcons", "OptionPictures", "CardPictures"};
void RegisterScenes();

void StartServices();                       // against the environment "Dev"
std::vector<DefinitionFile> AvatarFiles();  // what all need
std::vector<DefinitionFile> AvatarAndClubFiles();
Routine Download(std::vector<DefinitionFile> files);
void WritePicture(const std::filesystem::path& path, const Picture& picture);  // in place of an older one
}  // namespace AvatarTools
