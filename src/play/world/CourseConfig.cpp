#include "play/world/CourseConfig.h"

#include "core/text/StringHelper.h"

void CourseConfig::HoleGroup::Fields(XmlFields& f) {
  f.Attribute("image", image);
  f.Attribute("visibility", visibility);
}
void CourseConfig::StrokePlay::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Element("front9", front9);
  f.Element("back9", back9);
  f.Element("full18", full18);
  f.Element("random3", random3);
  f.Element("random1", random1);
}
void CourseConfig::Challenge::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", name);
  f.Attribute("image", image);
  f.Attribute("visibility", visibility);
}
void CourseConfig::Course::Fields(XmlFields& f) {
  f.Attribute("courseId", courseId);
  f.Attribute("name", name);
  f.Attribute("shortName", shortName);
  f.Attribute("location", location);
  f.Attribute("flag", flag);
  f.Attribute("courseImage", courseImage);
  f.Attribute("courseLogo", courseLogo);
  f.Attribute("unlocksAtLevel", unlocksAtLevel);
  f.Attribute("bestRound", bestRound);
  f.Attribute("trophy", trophy);
  f.Attribute("comingSoon", comingSoon);
  f.Attribute("newCourse", newCourse);
  f.Attribute("useInMatchPlay", useInMatchPlay);
  f.Attribute("overrideTournamentId", overrideTournamentId);
  f.Attribute("visibility", visibility);
  f.Element("stroke", strokePlay);
  f.List("challenges", "challenge", challenges);
}

template <class Condition>
static const CourseConfig::Course* FirstOf(const std::vector<CourseConfig::Course>& courses,
                                           const Condition& condition) {
  const auto found = std::find_if(courses.begin(), courses.end(), condition);
  return found == courses.end() ? nullptr : &*found;
}
const CourseConfig::Course* CourseConfig::FindById(std::string_view id) const {
  return FirstOf(course, [&](const Course& one) { return one.courseId == id; });
}
const CourseConfig::Course* CourseConfig::FindByCourseId(std::string_view id) const {
  return FirstOf(course, [&](const Course& one) {
    return one.courseId == id || one.strokePlay.id == id ||
           std::any_of(one.challenges.begin(), one.challenges.end(),
                       [&](const Challenge& challenge) { return challenge.id == id; });
  });
}
const CourseConfig::Course* CourseConfig::FindMatchPlayByCourseId(std::string_view id) const {
  return FirstOf(course, [&](const Course& one) { return one.strokePlay.id == id; });
}
bool CourseConfig::IsTabletCourse(std::string_view code) const {
  Guid clubCourse;
  if (StringHelper::GuidTryParse(code, clubCourse)) return true;
  const Course* found = FindByCourseId(code);
  return found && !found->comingSoon;
}
