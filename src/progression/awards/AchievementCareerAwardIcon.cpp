/*
 * Loads the medal picture for one level of an achievement; level 3 of `x` gives `x_L03.png`,
 * padded to two digits.
 */
#include "progression/awards/AchievementCareerAwardIcon.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"

void AchievementCareerAwardIcon::Init(const std::string& iconName, int level) {
  const std::string path = "assets/achievements/" + iconName + "_L" + ToText(level, "D2") + ".png";
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(path), icon);
}
