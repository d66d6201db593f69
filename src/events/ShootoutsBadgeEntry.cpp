/*
 * Builds three bundle paths from a badge's names, for the size that isLarge picks, and has the
 * image loader fill one texture from each.
 */
#include "events/ShootoutsBadgeEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"

void ShootoutsBadgeEntry::Init(const ShootoutsBadgeLogic::BadgeData& badge) {
  const std::string size = isLarge ? "_lrg" : "_sml";
  const auto load = [this](const std::string& name, GUIStreamedTexture* into) {
    ImageLoader::Load(this, MediaProvider::GetTabletMediaBundleUrl(name + std::string(Bundle::ending)), into,
                      ImageLoader::SetActive);
  };
  load("Shootouts/" + badge.emblem + "/Emblem_" + (isLarge ? "Large" : "Small"), emblem);
  // Here the whole name is lowercased: a ribbon "Gold" in the large size gives
  // Badges/ribbon_gold_lrg, while the other two keep their case.
  load("Badges/" + ToLower("ribbon_" + badge.ribbon + size), ribbon);
  load("Badges/frame_" + badge.frame + size, frame);
}
