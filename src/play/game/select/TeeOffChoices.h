#pragma once
#include "core/terms/Tier.h"
#include "play/game/select/PlayCourse.h"

// Tee, pin, green and wind of a game: what is offered, what is chosen, and how hard that makes it.
class TeeOffChoices {
 public:
  NESTED_ENUM(OptionType, Green, Hole, Lies, Tees, Wind)

  explicit TeeOffChoices(const PlayCourse& course);

  void TakeDefaultsOf(Tier tier);  // as ranked games have them
  void Advance(OptionType type);   // after the last comes the first
  void CopyInto(PlayCourse& course) const;

  struct Place {
    std::size_t index, count;  // The index is the count for a choice that isn't on offer.
  };
  Place PlaceOf(OptionType type) const;
  std::string GetDisplayString(OptionType type) const;  // the green's has colour marks
  float Rating(const PlayCourse& course) const;

  static std::vector<GreenSpeed> OfferedGreens(bool isPractice);  // from the slowest

  static int StarsOf(float rating, int mostStars);  // half stars
  static std::string WordOf(float rating);

 private:
  std::vector<TeeNode> tees;
  std::vector<CourseOption> pins;
  std::vector<GreenSpeed> greens;
  std::size_t tee = 0, pin = 0;
  GreenSpeed green = GreenSpeed::Standard;
  WindSpeed wind = WindSpeed::Default;
};
