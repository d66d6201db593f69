#pragma once
#include <filesystem>
#include <vector>

#include "avatar/AvatarCamera.h"
#include "avatar/PlayerAvatarAsset.h"
#include "avatar/model/AvatarAnimationController.h"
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
// For tools that write pictures and end: without a server they fail, since nobody is there to be asked for another try.
Routine ExpectServer();
void WritePicture(const std::filesystem::path& path, const Picture& picture);  // in place of an older one

// The figure of the menus, in a pose.
struct Portrait {
  PlayerAvatarAsset figure;
  AvatarAnimationController::State pose = AvatarAnimationController::State::f_pose02;
  float seconds = 0.3f;  // into the pose
  bool holdsClub = false;
  AvatarCamera::CameraPosition camera = AvatarCamera::CameraPosition::Full;
};
Routine Photograph(Portrait portrait, std::string file);  // below the folder "WebAssets", without its ending
}  // namespace AvatarTools
