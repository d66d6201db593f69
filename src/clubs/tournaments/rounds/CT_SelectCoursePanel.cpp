/*
 * Builds a grid of course tiles for one tab at a time and tells its owner which course a click
 * belongs to. Init takes the two lists and the code of the course chosen so far, then opens the
 * tab with the game's courses. Each switch of tab destroys the tiles and builds new ones, so a
 * click listener has to be created again afterwards.
 */
#include "clubs/tournaments/rounds/CT_SelectCoursePanel.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "engine/data/Conversion.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Template.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCT_SelectCoursePanel, CT_SelectCoursePanel, "CT_SelectCoursePanel", BaseWidth)

static constexpr std::size_t kLowestIndexWeWantToCenterOnChild = 2;  // earlier tiles are always in view

void CT_SelectCoursePanel::Init(std::vector<CCCourse> available, std::vector<CCCourse> custom,
                                const std::string& chosenCode) {
  availableCourses = std::move(available);
  customCourses = std::move(custom);
  selectedCode = chosenCode;
  // Without custom courses there is nothing to switch to, so the tabs are hidden.
  courseButtonTable->SetActive(!customCourses.empty());
  ShowJEXCourses();
}

bool CT_SelectCoursePanel::IsTab(const GameObject* clicked) const {
  return clicked == jexCoursesButton->gameObject || clicked == customCoursesButton->gameObject;
}
void CT_SelectCoursePanel::ShowChosenTab() {
  if (customCoursesButton->Value()) {
    ShowCustomCourses();
  } else {
    ShowJEXCourses();
  }
}

void CT_SelectCoursePanel::ShowJEXCourses() {
  Clear();
  for (std::size_t i = 0; i < availableCourses.size(); ++i) {
    const auto* config = CourseConfig::Instance().FindByCourseId(availableCourses[i].code);
    // Courses without an entry in CourseConfig, or still locked, get no tile. The index stays that
    // of the full list, so tile names can have gaps.
    if (config && CountryClubCreateTournamentLogic::IsCourseUnlocked(*config)) AddTile(availableCourses[i], *config, i);
  }
  CenterOnFirstOrSelectedCourse();
}

// Custom courses have no entry in CourseConfig, so this adds one that is found by the course's code.
static const CourseConfig::Course& MakeRow(const CCCourse& course) {
  CourseConfig::Course row;
  row.courseImage = "courses/custom_course";
  row.name = row.shortName = course.name;
  row.courseId = "ccc";
  row.location = "customCourse";
  // The code serves as the id of the stroke play course; RoundSelectors uses this id to look up
  // the course among those on offer.
  row.strokePlay.id = course.code;
  // A hole group that is set means that those holes can be played. A course without a back nine
  // gets only front9, so RoundSelectors offers neither the back nine nor all 18.
  row.strokePlay.front9 = CourseConfig::HoleGroup();
  if (course.hasBack9) {
    row.strokePlay.back9 = CourseConfig::HoleGroup();
    row.strokePlay.full18 = CourseConfig::HoleGroup();
  }
  // The row is a local, so it is moved into CourseConfig, and the reference returned is to the row
  // kept there. The tile, and later the round, go on using it after this function ends.
  return CourseConfig::Instance().KeepClubCourse(std::move(row));
}

void CT_SelectCoursePanel::ShowCustomCourses() {
  Clear();
  for (std::size_t i = 0; i < customCourses.size(); ++i) AddTile(customCourses[i], MakeRow(customCourses[i]), i);
  CenterOnFirstOrSelectedCourse();
}

void CT_SelectCoursePanel::Clear() {
  // Clearing the list only drops the references; the tile objects have to be destroyed to leave
  // the grid.
  for (const auto& tile : courses) tile->gameObject->Destroy();
  courses.clear();
}

void CT_SelectCoursePanel::AddTile(const CCCourse& course, const CourseConfig::Course& config, std::size_t index) {
  const auto object = Instantiate(courseSelectionPrefab, courseGrid);
  // The zeros are a fixed prefix, not padding: index 12 gives "ButtonCourse_00012".
  object->name = "ButtonCourse_000" + ToText(int(index));
  const Ref<CourseSelector> tile(PartOf<CourseSelector>(object));
  tile->Init(course, config);
  // The code is compared for each tile, so a chosen custom course is highlighted once its own tab
  // is opened.
  if (course.code == selectedCode) tile->SetHighlight();
  courses.push_back(tile);
}

void CT_SelectCoursePanel::CenterOnFirstOrSelectedCourse() {
  const auto found = std::ranges::find(courses, selectedCode, [](const auto& tile) { return tile->ccCourse->code; });
  // When nothing is found, this distance is the number of tiles and can pass the limit too, so the
  // check against end() below is needed before the tile is used. A course at index 1 leaves the
  // grid at its start; one at index 2 is centered.
  const bool isFarAway = std::size_t(found - courses.begin()) >= kLowestIndexWeWantToCenterOnChild;
  if (found != courses.end() && isFarAway) {
    StartRoutine(PanelLogic::CenterOn(Ref<GameObject>(courseGrid), Ref<GameObject>((*found)->gameObject)));
  } else {
    StartRoutine(RepositionScrollView(scrollViewMobile, {0, 0}));
  }
}

Ref<ClickListener> CT_SelectCoursePanel::CreateClickListener() const {
  const auto clicks = ListenTo(continueButton, jexCoursesButton, customCoursesButton);
  // Only the tiles of the open tab are attached.
  for (const auto& tile : courses) clicks->Attach(tile->gameObject->Find<Button>());
  return clicks;
}
CourseSelector* CT_SelectCoursePanel::CourseOf(const GameObject* clicked) const {
  const auto found = std::ranges::find(courses, clicked, [](const auto& tile) { return tile->gameObject; });
  // Null also covers the continue button and the back button, which belong to no tile.
  return found == courses.end() ? nullptr : static_cast<CourseSelector*>(*found);
}

Routine CT_SelectCoursePanel::AnimateOut() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup);
}
