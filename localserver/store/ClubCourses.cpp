#include "common/Text.h"
#include "common/Xml.h"
#include "contests/Contests.h"
#include "store/Clubs.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"

namespace {

// "/countryclub/courses/virtual/CODE/update"
pugi::xml_node NamedCourse(const StoreCall& call, const pugi::xml_node& courses) {
  const std::string code = Split(call.path, '/').at(3);
  const auto course =
      courses.find_child([&](const pugi::xml_node& known) { return known.child_value("Code") == code; });
  if (!course) throw StoreError{"CountryClub_SettingInvalid", "There is no such course."};
  return course;
}

// The real holes that the form names, by their ids.
std::vector<pugi::xml_node> NamedHoles(const StoreCall& call, const pugi::xml_document& real) {
  std::vector<pugi::xml_node> holes;
  for (const std::string& id : Split(call.Field("holes"), ',')) {
    holes.push_back(real.find_node([&](const pugi::xml_node& hole) { return hole.child_value("HoleId") == id; }));
    if (!holes.back()) throw StoreError{"CountryClub_SettingInvalid", "There is no such hole: " + id};
  }
  return holes;
}

void FillCourse(const StoreCall& call, pugi::xml_node course) {
  const auto real = LoadPrepared(call.world, nullptr, "store/countryclub/courses/real").value();
  const auto sources = NamedHoles(call, real);
  course.remove_child("Name");
  course.remove_child("Holes");
  AddText(course, "Name", call.Field("name"));
  auto holes = course.append_child("Holes");
  int number = 0;
  for (const auto& source : sources) {
    const auto from = source.parent().parent();
    auto hole = holes.append_copy(source);
    hole.set_name("VirtualHole");
    AddText(hole, "CourseCode", from.child_value("Code"));
    AddText(hole, "CourseName", from.child_value("Name"));
    AddText(hole, "Number", std::to_string(++number));
  }
}

void WriteCourse(const pugi::xml_node& course, Reply& reply) {
  pugi::xml_document document;
  document.append_copy(course);
  reply.body = ToText(document);
}

}  // namespace

void GetVirtualCourses(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfVirtualCourse");
  for (const auto course : ClubOf(call.world, *call.player).children("VirtualCourse")) list.append_copy(course);
  reply.body = ToText(document);
}

void CreateCourse(StoreCall& call, Reply& reply) {
  auto club = LedClub(call, "manageCourses");
  pugi::xml_document draft;
  auto course = draft.append_child("VirtualCourse");
  AddText(course, "IsVirtual", "true");
  AddText(course, "Code", RandomId());
  AddText(course, "CourseType", "StrokePlay");
  AddText(course, "HasFront9", "true");
  FillCourse(call, course);
  WriteCourse(club.append_copy(course), reply);
}

void UpdateCourse(StoreCall& call, Reply& reply) {
  const auto course = NamedCourse(call, LedClub(call, "manageCourses"));
  FillCourse(call, course);
  WriteCourse(course, reply);
}

void DeleteCourse(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  auto club = LedClub(call, "manageCourses");
  club.remove_child(NamedCourse(call, club));
}

void CreateClubTournament(StoreCall& call, Reply&) {
  const auto club = LedClub(call, "createTourney");
  pugi::xml_document plan;
  auto contest = plan.append_child("contest");
  Set(contest, "kind", "tournament");
  Set(contest, "name", call.Field("name"));
  Set(contest, "fee", std::max(std::atoi(call.Field("entryFee").c_str()), 0));
  auto round = contest.append_child("phase");
  for (const auto& [name, value] : {std::pair("lasts", "1d"), std::pair("enter", "true"), std::pair("play", "true")}) {
    Set(round, name, value);
  }
  auto tournament = contest.append_child("record").append_child("CountryClubTournamentData");
  const std::pair<const char*, std::string> values[] = {{"club", club.attribute("id").value()},
                                                        {"Description", call.Field("description")},
                                                        {"Type", call.Field("gameType")},
                                                        {"CreatorCsUserId", std::to_string(call.player->csUserId)},
                                                        {"CreatorUsername", call.player->username}};
  for (const auto& [name, value] : values) AddText(tournament, name, value);
  BeginContest(call.world, contest);
}
