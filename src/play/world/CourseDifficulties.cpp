/*
 * Loads the difficulty rankings and ranked defaults from XML and answers lookups in them. Fields()
 * fills the lists, and the lookups scan them by id without changing them. What a missing entry
 * gives differs: 0 for a course, an empty optional for a tee, and the first tier's defaults for a
 * tier.
 */
#include "play/world/CourseDifficulties.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

CourseDifficulties& CourseDifficulties::Instance() { return Downloaded<CourseDifficulties>(); }

void CourseDifficulties::Fields(XmlFields& f) {
  f.List("CTTH", "Course", ctthCourses);
  f.List("Courses", "Course", courses);
  f.List("Tees", "Tee", tees);
  f.List("Pins", "Pin", pins);
  f.List("Winds", "Wind", winds);
  f.List("GreenSpeeds", "GreenSpeed", greenSpeeds);
  f.List("RankedTierDefaults", "Tier", rankedTierDefaults);
}
void CourseDifficulties::CTTHCourse::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Ranking", ranking);
}
void CourseDifficulties::RankingCourse::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.List("StrokePlayTypes", "StrokePlayType", strokePlayTypes);
}
void CourseDifficulties::RankingCourse::StrokePlayData::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("rank", rank);
}
void CourseDifficulties::Ranked::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("rank", rank);
}
void CourseDifficulties::Wind::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("rank", rank);
}
void CourseDifficulties::GreenSpeeds::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("rank", rank);
  f.Attribute("speed", speed);
}
void CourseDifficulties::TierDefaults::Fields(XmlFields& f) {
  f.Attribute("Id", id);
  f.Attribute("Pin", pin);
  f.Attribute("Tee", tee);
  f.Attribute("GreenSpeed", greenSpeed);
  f.Attribute("Wind", wind);
  f.Attribute("Lies", lies);
}

// Searches in two steps, first the course and then its row for the holes; a miss in either gives
// 0, which cannot be told from a stored rank of 0.
float CourseDifficulties::GetStrokePlayCourseRanking(std::string_view courseId, StrokePlayType holes) const {
  const RankingCourse* course = FindFirst(courses, &RankingCourse::id, courseId);
  if (!course) return 0;
  // A row for Random3 in the data would therefore never be read; other values are looked up as
  // they are.
  const auto ranked = holes == StrokePlayType::Random3 ? StrokePlayType::Full18 : holes;  // drawn from all 18 holes
  const auto* found = FindFirst(course->strokePlayTypes, &RankingCourse::StrokePlayData::id, ranked);
  return found ? found->rank : 0;
}
float CourseDifficulties::GetCTTHCourseRanking(std::string_view courseId) const {
  const CTTHCourse* course = FindFirst(ctthCourses, &CTTHCourse::id, courseId);
  return course ? course->ranking : 0;
}
// Counts strictly lower ranks, so tees of equal rank get the same number: with ranks 1, 2, 2 and 3
// the results are 0, 1, 1 and 3. A result of 0 means that no tee is easier, unlike the empty
// result for an unknown tee.
std::optional<int> CourseDifficulties::CountEasierTees(std::string_view teeId) const {
  const Ranked* tee = FindFirst(tees, &Ranked::id, teeId);
  if (!tee) return {};
  return int(std::ranges::count_if(tees, [&](const Ranked& other) { return other.rank < tee->rank; }));
}
const CourseDifficulties::TierDefaults* CourseDifficulties::GetRankedTierDefaultsForTier(Tier tier) const {
  const TierDefaults* found = FindFirst(rankedTierDefaults, &TierDefaults::id, tier);
  // The check for an empty list has to come before front(), which is undefined on an empty vector.
  // Null is thus returned only if there are no defaults at all.
  return found || rankedTierDefaults.empty() ? found : &rankedTierDefaults.front();
}
