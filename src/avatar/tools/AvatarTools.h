#pragma once
#include <filesystem>
#include <vector>

#include "avatar/AvatarCamera.h"
#include "avatar/PlayerAvatarAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "data/DefinitionFile.h"

class Picture;

// Tools for artists who make figures. Each tool runs in a scene of its own, without the game's front end.
namespace AvatarTools {
inline constexpr const char* sceneNames[] = {"AvatarViewer", "WearableIcons", "OptionPictures", "CardPictures"};
void RegisterScenes();

void StartServices();                       // against the environment "Dev"
std::vector<DefinitionFile> AvatarFiles();  // needed by all tools
std::vector<DefinitionFile> AvatarAndClubFiles();
Routine Download(std::vector<DefinitionFile> files);
// For tools that run unattended: quits with an error if there is no server, instead of asking for another try.
Routine ExpectServer();
void WritePicture(const std::filesystem::path& path, const Picture& picture);  // replaces an existing file

// The figure of the menus, in a pose.
struct Portrait {
  PlayerAvatarAsset figure;
  AvatarAnimationController::State pose = AvatarAnimationController::State::f_pose02;
  float seconds = 0.3f;  // after the start of the pose
  bool holdsClub = false;
  AvatarCamera::CameraPosition camera = AvatarCamera::CameraPosition::Full;
};
Routine Photograph(Portrait portrait, std::string file);  // `file`: path below "WebAssets", without extension
}  // namespace AvatarTools
