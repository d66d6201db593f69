#pragma once
#include "data/images/GUIStreamedTexture.h"

class ShootoutsBadgeEntry;

// A player's picture with up to three badges beside it.
class ProfileImageAndBadgesEntry final : public TemplateParts {
 public:
  ProfileImageAndBadgesEntry();
  ~ProfileImageAndBadgesEntry() override;

  void Init(const std::string& imageUrl, const std::string& badges, bool placeOnLeft);
  void HideBadges();

 private:
  Part<GUIStreamedTexture> profileImage{this, "profileImage"};
  Part<GameObject> parentLeft{this, "parentLeft"};  // of the badges, on either side
  Part<GameObject> parentRight{this, "parentRight"};
  Part<ShootoutsBadgeEntry> badgePrefab{this, "badgePrefab"};
};
