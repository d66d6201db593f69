/*
 * Binds the choices for setting up a club tournament to XML. Plain elements hold switches, limits
 * and benefit levels, while each list holds the options for one setting.
 */
#include "net/api/clubs/CCGetCourseSettingsRequest.h"

void CCTourneySettings::Fields(XmlFields& f) {
  f.Element("ApparelBonusEnabled", apparelBonusEnabled);
  f.Element("StartTimeEnabled", startTimeEnabled);
  f.Element("CustomClubSetData", customClubSetData);
  // Entry names differ from list to list, so a new list needs the name that its own entries have
  // in the XML.
  f.List("GreenSpeedOptions", "LevelOption", greenSpeedOptions);
  f.List("WindSpeedOptions", "Option", windSpeedOptions);
  // The element spells Cutline as one word, while the field is cutLineOptions.
  f.List("CutlineTypeOptions", "TypeOption", cutLineOptions);
  f.List("CourseModeOptions", "Option", courseModeOptions);
  f.List("GlobalDurationOptions", "Option", globalDurationsOptions);
  f.List("PayoutRuleOptions", "PayoutRuleOption", payOutRuleOptions);
  f.List("PlayTypeOptions", "Option", playTypeOptions);
  f.List("PrizeOptions", "Option", prizeOptions);
  // Round durations are TypeOption entries, unlike the global durations above, which are plain
  // Option entries.
  f.List("RoundDurationOptions", "TypeOption", roundDurationOptions);
  f.List("ShotClockOptions", "Option", shotClockOptions);
  f.List("TeeCodeOptions", "Option", teeCodeOptions);
  f.List("TrophyOptions", "ImageOption", trophyOptions);
  f.Element("MaxEntryFee", maxEntryFee);
  f.Element("MinEntryFee", minEntryFee);
  f.Element("CourseBuilderEnabled", courseBuilderEnabled);
  f.Element("CustomClubsEnabled", customClubsEnabled);
  f.Element("CustomClubSetID", customClubSetId);
  f.Element("GreenSpeedBenefitLevel", greenSpeedBenefitLevel);
  // Besides its two amount limits, the purse has a least user level and tier.
  f.Element("PurseMinimum", purseMinimum);
  f.Element("PurseMaximum", purseMaximum);
  f.Element("PurseMinimumUserLevel", purseMinimumUserLevel);
  f.Element("PurseMinimumUserTier", purseMinimumUserTier);
  f.Element("TeeBenefitLevel", teeBenefitLevel);
}
