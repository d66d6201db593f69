/*
 * Describes the reply that lists the choices and bounds for setting up a club tournament, and the
 * bearer-access store request that fetches it. The request adds nothing to its fixed path, so the
 * answer depends on who is asking, not on parameters given here.
 */
#pragma once
#include "clubs/CountryClubCourseSettings.h"
#include "core/terms/Tier.h"
#include "net/transport/store/StoreRequest.h"

struct CCTourneySettings {
  // A literal, so renaming the struct leaves the XML name unchanged.
  static constexpr const char* XmlName = "CCTourneySettings";

  bool apparelBonusEnabled = false, startTimeEnabled = false;
  CustomClubSetData customClubSetData;
  std::vector<LevelOption> greenSpeedOptions, windSpeedOptions, cutLineOptions, courseModeOptions;
  std::vector<LevelOption> globalDurationsOptions, payOutRuleOptions, playTypeOptions, prizeOptions;
  std::vector<LevelOption> roundDurationOptions, shotClockOptions, teeCodeOptions, trophyOptions;
  std::int32_t maxEntryFee = 0, minEntryFee = 0;
  bool courseBuilderEnabled = false, customClubsEnabled = false;
  std::string customClubSetId;
  std::int32_t greenSpeedBenefitLevel = 0, purseMinimum = 0, purseMaximum = 0, purseMinimumUserLevel = 0;
  // Starts at Hack, so an object that has not been filled yet still holds a definite tier.
  Tier purseMinimumUserTier = Tier::Hack;
  std::int32_t teeBenefitLevel = 0;
  void Fields(XmlFields& f);
};

// The options and limits for creating a club tournament.
class CCGetCourseSettingsRequest final : public StoreRequest<CCTourneySettings> {
 public:
  CCGetCourseSettingsRequest() : StoreRequest("/tournament/countryclub/settings", Access::Bearer) {}
};
