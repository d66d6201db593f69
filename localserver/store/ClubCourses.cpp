/*
 * Lists, creates, changes and deletes a club's own courses, which are put together from holes of
 * real ones. The courses are elements in the club's XML, and holes are copied into them whole,
 * with the code and name of the course they come from. A change first obtains the club through
 * LedClub, then checks the form, and touches the stored data last, so a refused form leaves the
 * club's courses as they were. A course in use can be neither changed nor deleted.
 */
#include "world/ClubCourses.h"

#include <algorithm>
#include <iterator>
#include <set>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Clubs.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr const char* kCourseColors[] = {"#1B6FA3", "#08703A", "#9473BE", "#B9323E", "#D9991B", "#279856", "#26586A"};

// "/countryclub/courses/virtual/CODE/update"
pugi::xml_node NamedCourse(const StoreCall& call, const pugi::xml_node& club) {
  // The code is the fourth piece of the path. `at` throws if there are fewer.
  const std::string code = Split(call.path, '/').at(3);
  for (const auto course : club.children("VirtualCourse")) {
    if (course.child_value("Code") != code) continue;
    if (IsInUse(call.world, code)) throw StoreError{"CountryClub_AccessDenied", "A tournament is held there."};
    return course;
  }
  throw StoreError{"CountryClub_SettingInvalid", "There is no such course."};
}

// The real holes that the form names, by their ids.
std::vector<pugi::xml_node> NamedHoles(const StoreCall& call, const pugi::xml_document& real) {
  const auto ids = Split(call.Field("holes"), ',');
  // Repeated ids make the set smaller than the list.
  const bool areDifferent = std::set(ids.begin(), ids.end()).size() == ids.size();
  if (!areDifferent || (ids.size() != 9 && ids.size() != 18)) {
    throw StoreError{"CountryClub_SettingInvalid", "A course has 9 or 18 different holes."};
  }
  std::vector<pugi::xml_node> holes;
  for (const std::string& id : ids) {
    // Searches the whole document for an element with this id and yields an empty node if there is
    // none. The holes keep the order of the form.
    holes.push_back(real.find_node([&](const pugi::xml_node& hole) { return hole.child_value("HoleId") == id; }));
    if (!holes.back()) throw StoreError{"CountryClub_SettingInvalid", "There is no such hole: " + id};
  }
  return holes;
}

std::string NewName(const StoreCall& call) {
  constexpr std::ptrdiff_t kLongest = 40;
  const std::string name = call.Field("name");
  // In UTF-8 the bytes after a character's first have the form 10xxxxxx, so "é" has two bytes but
  // counts once.
  const auto length = std::ranges::count_if(name, [](char c) { return (c & 0xC0) != 0x80; });  // in characters
  if (name.empty()) throw StoreError{"CountryClub_NameMissing", "The course needs a name."};
  if (length > kLongest) throw StoreError{"CountryClub_NameInvalid", "The name is too long."};
  return name;
}

void FillCourse(const StoreCall& call, pugi::xml_node course) {
  // Must live until the end of the method, because the sources are nodes within it.
  const auto real = LoadPrepared(call.world, nullptr, "store/countryclub/courses/real").value();
  const std::string name = NewName(call);
  const auto sources = NamedHoles(call, real);
  // Name and holes have been checked by now. UpdateCourse passes the stored course itself, so
  // removing anything earlier would damage it when the form is refused.
  for (const char* old : {"Name", "HasBack9", "Par", "Holes"}) course.remove_child(old);
  int number = 0, par = 0;
  for (const auto& source : sources) par += source.child("Par").text().as_int();
  AddText(course, "Name", name);
  AddText(course, "HasBack9", sources.size() > 9 ? "true" : "false");
  AddText(course, "Par", std::to_string(par));
  auto holes = course.append_child("Holes");
  for (const auto& source : sources) {
    // A hole lies two levels below its course.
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
  for (const auto course : ClubOf(call.world, *call.player).children("VirtualCourse")) {
    auto shown = list.append_copy(course);
    // Written to the copy in the reply only, since the state can change while the stored course
    // does not.
    if (IsInUse(call.world, course.child_value("Code"))) AddText(shown, "Status", "Active");
  }
  reply.body = ToText(document);
}

void CreateCourse(StoreCall& call, Reply& reply) {
  auto club = LedClub(call, "manageCourses");
  const auto others = club.children("VirtualCourse");
  const auto count = static_cast<std::size_t>(std::distance(others.begin(), others.end()));
  // The draft lies outside the club, so an error in FillCourse leaves no unfinished course there.
  pugi::xml_document draft;
  auto course = draft.append_child("VirtualCourse");
  AddText(course, "IsVirtual", "true");
  AddText(course, "Code", RandomId());
  AddText(course, "CourseType", "StrokePlay");
  AddText(course, "HasFront9", "true");
  // Goes round the seven colors: with 8 courses so far, 8 % 7 = 1 picks the second.
  AddText(course, "HexColor", kCourseColors[count % std::size(kCourseColors)]);
  FillCourse(call, course);
  WriteCourse(club.append_copy(course), reply);
}

void UpdateCourse(StoreCall& call, Reply& reply) {
  const auto course = NamedCourse(call, LedClub(call, "manageCourses"));
  // The node refers to the stored course, which is changed in place and keeps its code and color.
  FillCourse(call, course);
  WriteCourse(course, reply);
}

void DeleteCourse(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  auto club = LedClub(call, "manageCourses");
  // NamedCourse throws for an unknown course or one in use, and then nothing is removed.
  club.remove_child(NamedCourse(call, club));
}

}  // namespace localserver
