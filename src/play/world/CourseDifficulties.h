#pragma once
#include "core/terms/GreenSpeed.h"
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"
#include "state/game/session/StrokePlayType.h"

// How hard courses, tees, pins, wind and greens are, and what ranked games of each tier begin with:
// "CourseDifficulties.xml".
struct CourseDifficulties {
  static constexpr const char* XmlName = "CourseDifficulties";

  NESTED_ENUM(Lies, EvenLie)

  struct Ranked {  // a tee or a pin
    std::string id;
    float rank = 0;
    void Fields(XmlFields& f);
  };
  struct Wind {
    WindSpeed id = WindSpeed::Slow;
    float rank = 0;
    void Fields(XmlFields& f);
  };
  struct GreenSpeeds {
    std::string id;
    float rank = 0, speed = 0;
    void Fields(XmlFields& f);
  };
  struct RankingCourse {
    struct StrokePlayData {
      StrokePlayType id = StrokePlayType::Front9;
      float rank = 0;
      void Fields(XmlFields& f);
    };
    std::string id;
    std::vector<StrokePlayData> strokePlayTypes;
    void Fields(XmlFields& f);
  };
  struct CTTHCourse {  // of the challenge to come closest to the hole
    std::string id;
    float ranking = 0;
    void Fields(XmlFields& f);
  };
  struct TierDefaults {
    Tier id = Tier::Hack;
    std::string pin, tee;
    GreenSpeed greenSpeed = GreenSpeed::Slow;
    WindSpeed wind = WindSpeed::Slow;
    Lies lies = Lies::EvenLie;
    void Fields(XmlFields& f);
  };

  std::vector<CTTHCourse> ctthCourses;
  std::vector<RankingCourse> courses;
  std::vector<Ranked> tees, pins;
  std::vector<Wind> winds;
  std::vector<GreenSpeeds> greenSpeeds;
  std::vector<TierDefaults> rankedTierDefaults;
  void Fields(XmlFields& f);
  static CourseDifficulties& Instance();

  // Both return 0 if there is no ranking.
  float GetStrokePlayCourseRanking(std::string_view courseId, StrokePlayType holes) const;
  float GetCTTHCourseRanking(std::string_view courseId) const;
  std::optional<int> CountEasierTees(std::string_view teeId) const;   // null if the tee has no ranking
  const TierDefaults* GetRankedTierDefaultsForTier(Tier tier) const;  // or the first tier's defaults
};
