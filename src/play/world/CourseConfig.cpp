/*
 * Reads the course list from XML and answers which games, hole groups and selections a course
 * offers. The Fields() methods bind the data, and the other methods work on the result without
 * changing it, except KeepClubCourse(), which adds or replaces club courses. Many results are
 * pointers into this object, so they depend on the course and its challenges staying in place.
 */
#include "play/world/CourseConfig.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

CourseConfig& CourseConfig::Instance() { return Downloaded<CourseConfig>(); }

void CourseConfig::HoleGroup::Fields(XmlFields& f) {
  f.Attribute("image", image);
  f.Attribute("visibility", visibility);
}
// Whether an optional group holds a value decides if GetMatchPlayGroups() and GetHoleGroups()
// offer it; its image and visibility are not consulted there.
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
std::string CourseConfig::Course::LocationText() const { return StringTable::GetString(location); }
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

// Also the base of the two lists below, which append to it, so the order front, back, full is the
// same in all three.
CourseConfig::HoleGroups CourseConfig::StrokePlay::GetMatchPlayGroups() const {
  HoleGroups groups;
  if (front9) groups.emplace_back("front9", MpGameIdentifier::HoleGroup::Front9);
  if (back9) groups.emplace_back("back9", MpGameIdentifier::HoleGroup::Back9);
  if (full18) groups.emplace_back("full18", MpGameIdentifier::HoleGroup::Full18);
  return groups;
}
CourseConfig::HoleGroups CourseConfig::StrokePlay::GetHoleGroups() const {
  HoleGroups groups = GetMatchPlayGroups();
  if (random3) groups.emplace_back("random3", MpGameIdentifier::HoleGroup::Random3);
  if (random1) groups.emplace_back("random1", MpGameIdentifier::HoleGroup::Random1);
  return groups;
}
// Practice adds three random holes without consulting random3, and other modes leave them out. A
// single random hole is not offered here.
CourseConfig::HoleGroups CourseConfig::StrokePlay::GetStrokePlayGroups(GameMode mode) const {
  HoleGroups groups = GetMatchPlayGroups();
  if (mode == GameMode::Practice) groups.emplace_back("random3", MpGameIdentifier::HoleGroup::Random3);
  return groups;
}

// Stroke play and match play share one object and therefore one id. A course with two challenges
// gives four entries. The pointers lead into this course, so they must not outlive it or a change
// of its challenges.
std::vector<std::pair<GameType, const CourseConfig::IGameType*>> CourseConfig::Course::GetAvailableGameType() const {
  std::vector<std::pair<GameType, const IGameType*>> types{{GameType::StrokePlay, &strokePlay},
                                                           {GameType::MatchPlay, &strokePlay}};
  for (const Challenge& challenge : challenges) types.emplace_back(GameType::BlitzMultiplayer, &challenge);
  return types;
}

// Stroke and match play give one selection, and the multiplayer blitz gives one per challenge,
// labelled with both names. Other game types give an empty list. Each selection keeps a pointer to
// this course.
std::vector<CourseConfig::CourseSelection> CourseConfig::Course::GetCourseSelection(GameType gameType) const {
  if (gameType == GameType::StrokePlay || gameType == GameType::MatchPlay) return {{this, strokePlay.id, shortName}};
  std::vector<CourseSelection> selections;
  if (gameType != GameType::BlitzMultiplayer) return selections;
  for (const Challenge& challenge : challenges)
    selections.push_back({this, challenge.id, shortName + " " + challenge.name});
  return selections;
}

// Filtering by id alone would leave two entries for strokePlay.id, as stroke and match play share
// it; the type removes one. An unknown id, a type that does not fit the id, or two challenges with
// the same id end in the exception.
CourseConfig::HoleGroups CourseConfig::Course::GetHoleGroups(GameType gameType, std::string_view id) const {
  auto types = GetAvailableGameType();
  std::erase_if(types, [&](const auto& type) { return type.first != gameType || type.second->id != id; });
  if (types.size() != 1) throw std::invalid_argument("the course has no single game " + std::string(id));
  return types.front().second->GetHoleGroups();
}

// Relies on clubCourses being a std::list, whose elements stay put when others are appended; a
// vector could move them. Only the course's own address survives a replacement: pointers to its
// former challenges do not.
const CourseConfig::Course& CourseConfig::KeepClubCourse(Course row) {
  const auto known =
      std::ranges::find(clubCourses, row.strokePlay.id, [](const Course& one) { return one.strokePlay.id; });
  if (known == clubCourses.end()) return clubCourses.emplace_back(std::move(row));
  return *known = std::move(row);
}

// Compares only the course's own id and searches only the listed courses, so it finds neither club
// courses nor ids of matches and challenges.
const CourseConfig::Course* CourseConfig::FindById(std::string_view id) const {
  return FindFirst(course, [&](const Course& one) { return one.courseId == id; });
}
// Listed courses take precedence; club courses are tried only if none of them fits, and only by
// their stroke play id.
const CourseConfig::Course* CourseConfig::FindByCourseId(std::string_view id) const {
  const Course* found = FindFirst(course, [&](const Course& one) {
    return one.courseId == id || one.strokePlay.id == id ||
           std::any_of(one.challenges.begin(), one.challenges.end(),
                       [&](const Challenge& challenge) { return challenge.id == id; });
  });
  return found ? found : FindFirst(clubCourses, [&](const Course& one) { return one.strokePlay.id == id; });
}
const CourseConfig::Course* CourseConfig::FindMatchPlayByCourseId(std::string_view id) const {
  return FindFirst(course, [&](const Course& one) { return one.strokePlay.id == id; });
}
// A code that parses as a GUID counts as playable at once, even if KeepClubCourse() has not stored
// that course yet. Other codes must belong to a known course that is not marked as coming soon.
bool CourseConfig::IsTabletCourse(std::string_view code) const {
  Guid clubCourse;
  if (StringHelper::GuidTryParse(code, clubCourse)) return true;
  const Course* found = FindByCourseId(code);
  return found && !found->comingSoon;
}
