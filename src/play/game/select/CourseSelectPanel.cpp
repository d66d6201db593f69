/*
 * Builds one tile for each visible course and turns clicks on them into listeners. Init has to
 * come first, because the listeners and the search by id go through the tiles that it collects in
 * `courses`. A course without a visible tile can therefore be neither clicked nor found.
 */
#include "play/game/select/CourseSelectPanel.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "play/world/course/CourseSelectLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCourseSelectPanel, CourseSelectPanel, "Select/CourseSelectPanel", BaseWidth)

static constexpr int buttonOnTweenGroup = 10;
static constexpr std::size_t kLowestIndexWeWantToCenterOnChild = 3;  // tiles up to this index are always in view

void CourseSelectPanel::Init(const CourseConfig::Course* centerOn, const Courses& offered) {
  std::size_t centered = 0;
  for (const CourseConfig::Course* course : offered) {
    if (!CourseSelectLogic::IsCourseVisible(course)) continue;
    const bool isWanted = centerOn && centerOn->courseId == course->courseId;
    // courses.size() is the index that the next tile will get. If the wanted course is the fifth
    // visible one, the index is 4, above 3, and the grid is centred on it; for the fourth, 3 is
    // not enough and `centered` stays 0, which means no scrolling.
    if (isWanted && courses.size() > kLowestIndexWeWantToCenterOnChild) centered = courses.size();
    const auto tile = Instantiate(courseSelectionTemplate, grid);
    // The number counts visible tiles, so skipped courses leave no gap: the fourth tile is
    // "ButtonCourse03".
    tile->name = "ButtonCourse" + ToText(int(courses.size()), "D2");
    courses.emplace_back(PartOf<CourseSelector>(tile))->Init(*course, GameType::None);
    tile->Find<Button>()->SetEnabled(!course->comingSoon);
  }
  if (centered) StartRoutine(PanelLogic::CenterOn(grid, Ref<GameObject>(courses[centered]->gameObject)));
}

Routine CourseSelectPanel::FadeOn() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, buttonOnTweenGroup);
}

Ref<ClickListener> CourseSelectPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const auto& tile : courses) {
    // These tiles have a disabled button as well, set in Init.
    if (!tile->course->comingSoon) clicks->Attach(tile->gameObject->Find<Button>());
  }
  return clicks;
}

Ref<ClickListener> CourseSelectPanel::CreateMenuClickListener() {
  menuButtons->SetActive(true);
  trainingButton->gameObject->SetActive(!SwingDeviceManager::IsDeviceMode());  // the training is about the swing meter
  const auto clicks = CreateClickListener();
  for (Button* button : buttons) clicks->Attach(button);
  return clicks;
}

CourseSelector* CourseSelectPanel::CourseSelectorForCourseId(const std::string& id) const {
  for (const auto& tile : courses) {
    const auto& challenges = tile->course->challenges;
    if (tile->course->strokePlay.id == id || std::ranges::count(challenges, id, &CourseConfig::Challenge::id))
      return tile;
  }
  // The caller must expect null, for instance when the course exists but is not visible.
  DebugUtils::LogError("No stroke play or challenge with id " + id + " found");
  return nullptr;
}
