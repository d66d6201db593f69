#pragma once
#include "avatar/AvatarCamera.h"
#include "avatar/PlayerAvatarAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/object/GameObject.h"

// The scene "OptionPictures": photographs the menus' figure for the tiles of the avatar editor, and quits.
class AvatarOptionPictures final : public Component {
 private:
  struct Shot {
    std::string name;  // of the sprite
    PlayerAvatarAsset figure;
    AvatarCamera::CameraPosition camera = AvatarCamera::CameraPosition::Face;
    AvatarAnimationController::State pose = AvatarAnimationController::State::f_pose02;
    bool holdsClub = false;
  };

  void Started() override;
  Routine PhotographAll();
  static std::vector<Shot> ShotsOf(bool isMale);
};
