#pragma once
#include "core/terms/Tier.h"
#include "play/game/select/PlayCourse.h"

// Tee, pin, green and wind of a game: what is offered, what is chosen, and how hard that makes it.
class TeeOffChoices {
 public:
  NESTED_ENUM(OptionType, Green, Hole, Lies, Tees, Wind)

  explicit TeeOffChoices(const PlayCourse& course);

  void TakeDefaultsOf(Tier tier);  // the settings of ranked games in that tier
  void Advance(OptionType type);   // wraps around
  void CopyInto(PlayCourse& course) const;

  struct Place {
    std::size_t index, count;  // `index` equals `count` if the current choice isn't offered
  };
  Place PlaceOf(OptionType type) const;
  std::string GetDisplayString(OptionType type) const;  // with colour codes for the green speed
  float Rating(const PlayCourse& course) const;

  static std::vector<GreenSpeed> OfferedGreens(bool isPractice);  // slowest first

  static int StarsOf(float rating, int mostStars);  // number of half stars
  static std::string WordOf(float rating);

 private:
  std::vector<TeeNode> tees;
  std::vector<CourseOption> pins;
  std::vector<GreenSpeed> greens;
  std::size_t tee = 0, pin = 0;
  GreenSpeed green = GreenSpeed::Standard;
  WindSpeed wind = WindSpeed::Default;
};
