/*
 * Loads the pictures of a badge. The emblem comes from the assets of a shootout theme, the ribbon
 * and the frame from the common badge folder, and isLarge picks the size of all three.
 */
#include "events/shootouts/views/ShootoutsBadgeEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "net/transport/FormFields.h"

void ShootoutsBadgeEntry::Init(const ShootoutsBadgeLogic::BadgeData& badge) {
  const std::string size = isLarge ? "_lrg" : "_sml";
  const auto load = [this](const std::string& url, GUIStreamedTexture* into) {
    // The frame and the emblem are optional in the template, so a missing one is skipped.
    if (into) ImageLoader::Load(this, url, into, ImageLoader::SetActive);
  };
  const auto urlOf = [](const std::string& name) {
    return MediaProvider::GetTabletMediaBundleUrl(UrlPath("Badges/{}", name) + std::string(Bundle::ending));
  };
  load(ShootoutsThemeManager::GetAssetUrl(badge.emblem, isLarge ? "Emblem_Large" : "Emblem_Small"), emblem);
  // The whole ribbon name is lowercased: a small "Gold" ribbon loads "ribbon_gold_sml". The frame
  // name below keeps its case.
  load(urlOf(ToLower("ribbon_" + badge.ribbon + size)), ribbon);
  load(urlOf("frame_" + badge.frame + size), frame);
}
