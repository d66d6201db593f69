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
    std::string wearables;  // their ids, those of clothes without the brand; what isn't named is plain
    AvatarAnimationController::State pose;
    float seconds;  // into the pose
    bool holdsClub = false;
  };

  void Started() override;
  Routine PhotographAll();
  static std::vector<Shot> Shots();
  Routine Photograph(Shot shot);
};
