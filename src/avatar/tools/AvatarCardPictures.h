#pragma once
#include <string>
#include <vector>

#include "avatar/PlayerAvatarAsset.h"
#include "avatar/model/AvatarAnimationController.h"
#include "engine/object/GameObject.h"

// The scene "CardPictures": photographs a few players in their poses for the cards of the game's modes, and quits.
class AvatarCardPictures final : public Component {
 private:
  struct Shot {
    std::string name;
    bool isMale;
    std::string wearables;  // ids, for clothes without the brand; other slots get their defaults
    AvatarAnimationController::State pose;
    float seconds;  // after the start of the pose
    bool holdsClub = false;
  };

  void Started() override;
  Routine PhotographAll();
  static std::vector<Shot> Shots();
  Routine Photograph(Shot shot);
};
