/*
 * Maps a player's badges and achievements to XML attributes, with the levels as a list of `e`
 * elements under `Levels`.
 */
#include "progression/awards/PlayerBadges.h"

void DetailedBadgeData::Fields(XmlFields& f) {
  f.Attribute("BadgeId", badgeId);
  f.Attribute("Value", value);
  f.Attribute("Name", name);
  f.Attribute("UtcCreated", utcCreated);
  f.Attribute("Slot1Rank", slot1Rank);
  f.Attribute("Slot2Rank", slot2Rank);
  // The XML name differs from the field's. If they no longer matched the server's, rank would stay
  // 0 and the profile would show no number.
  f.Attribute("ShowdownRank", rank);
}

void DetailedAchievementData::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Name", name);
  f.Attribute("Description", description);
  f.Attribute("Icon", icon);
  f.Attribute("HighestAmount", highestAmount);
  f.Attribute("UtcClaimed", utcClaimed);
  f.Attribute("HighestLevel", highestLevel);
  f.List("Levels", "e", levels);
}
void DetailedAchievementData::Level::Fields(XmlFields& f) {
  f.Attribute("Level", level);
  f.Attribute("Amount", amount);
}
