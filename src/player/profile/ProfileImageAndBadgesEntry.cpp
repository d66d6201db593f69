/*
 * Loads a player's picture and fills the badge grid on the chosen side from a string of badge
 * descriptors.
 */
#include "player/profile/ProfileImageAndBadgesEntry.h"

#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/model/ShootoutsBadgeLogic.h"
#include "events/shootouts/views/ShootoutsBadgeEntry.h"

// Defined here, where ShootoutsBadgeEntry is a complete type.
ProfileImageAndBadgesEntry::ProfileImageAndBadgesEntry() = default;
ProfileImageAndBadgesEntry::~ProfileImageAndBadgesEntry() = default;

void ProfileImageAndBadgesEntry::Init(const std::string& imageUrl, const std::string& badges, bool placeOnLeft) {
  ImageLoader::Load(this, imageUrl, profileImage, ImageLoader::SetActive);
  // An earlier call may have used the other side.
  HideBadges();
  GameObject* const grid = placeOnLeft ? parentLeft : parentRight;
  for (const auto& old : grid->Children()) old->Destroy();
  int count = 0;
  for (const std::string& descriptor : ShootoutsBadgeLogic::Split(badges)) {
    const auto badge = ShootoutsBadgeLogic::Parse(descriptor);
    // A descriptor that can't be parsed takes no place: if the second of five fails, the first,
    // third and fourth are shown.
    if (!badge) continue;
    Instantiate(badgePrefab, grid)->Init(*badge);
    if (++count == 3) break;
  }
  grid->SetActive(count > 0);
}
void ProfileImageAndBadgesEntry::HideBadges() {
  parentLeft->SetActive(false);
  parentRight->SetActive(false);
}
