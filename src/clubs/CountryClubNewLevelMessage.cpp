/*
 * Maps the notice of a club's new level to XML. The notice has its own attributes and two nested
 * blocks, `LevelData` and `NextLevelData`, which share one type and so are read alike.
 */
#include "clubs/CountryClubNewLevelMessage.h"

#include "net/records/WireForms.h"

void CountryClubNewLevelMessage::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("Level", level);
  f.Attribute("Experience", experience);
  f.Attribute("ExperienceRequiredThisLevel", experienceRequiredThisLevel);
  f.Attribute("ExperienceRequiredNextLevel", experienceRequiredNextLevel);
  f.Element("LevelData", levelData);
  f.Element("NextLevelData", nextLevelData);
}

// The values sit one element deeper: `LevelData` contains `level`, whose attributes are mapped
// below. XML names are case-sensitive, so this `level` isn't the notice's own `Level` attribute.
void CountryClubNewLevelMessage::LevelData::Fields(XmlFields& f) { f.Element("level", level); }

void CountryClubNewLevelMessage::LevelData::LevelAttributes::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("xpRequired", xpRequired);
  f.Attribute("memberLimit", memberLimit);
  f.Attribute("officerLimit", officerLimit);
  f.Attribute("freeTournaments", freeTournaments);
  f.Attribute("paidTournaments", paidTournaments);
  f.Attribute("personalXpBonusPercent", personalXpBonusPercent);
  f.Attribute("ccXpBonusPercent", ccXpBonusPercent);
  f.Attribute("tier1EquipmentEnabledLevelsBefore", tier1EquipmentEnabledLevelsBefore);
  f.Attribute("tier2EquipmentEnabledLevelsBefore", tier2EquipmentEnabledLevelsBefore);
  f.Attribute("tier3EquipmentEnabledLevelsBefore", tier3EquipmentEnabledLevelsBefore);
  f.Attribute("tier4EquipmentEnabledLevelsBefore", tier4EquipmentEnabledLevelsBefore);
  // The switches from here on go through `ServerFlag`, unlike the numbers above. A new switch in
  // this element should be wrapped in the same way.
  f.Attribute("editTournamentTeesEnabled", ServerFlag{editTournamentTeesEnabled});
  f.Attribute("ccMembersOnlyItemsEnabled", ServerFlag{ccMembersOnlyItemsEnabled});
  f.Attribute("freeRuvizuDid", ServerFlag{freeRuvizuDid});
  f.Attribute("freeDoraVez", ServerFlag{freeDoraVez});
}
