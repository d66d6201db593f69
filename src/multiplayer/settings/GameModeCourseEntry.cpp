/*
 * Fills a course tile in one of two roles. As a choice, Init or InitAsRandomCourse sets course,
 * courseId and isRandom for whoever handles the selection. As a display, SetCourse changes only
 * what is shown and leaves those three alone. The picture is optional, so each load first checks
 * for it.
 */
#include "multiplayer/settings/GameModeCourseEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/files/Bundle.h"
#include "play/world/course/CourseLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

using StringTable::GetExpandedString;

void GameModeCourseEntry::Init(const CourseConfig::Course& shown, GameType gameType) {
  // Keeps a pointer, so the course must outlive the tile. It has to be set before
  // UpdateLockedTitle, which reads it.
  course = &shown;
  // Match play identifies a course by its stroke play id, other games by the course's own id.
  courseId = gameType == GameType::MatchPlay ? shown.strokePlay.id : shown.courseId;
  isRandom = false;
  if (courseImage) ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(shown.courseImage + ".png"), courseImage);
  UpdateLockedTitle();
  randomCourseLabel->SetActive(false);
  newCourse->SetActive(shown.newCourse);
  courseNameBottom->SetText(ToUpper(shown.name));
}

void GameModeCourseEntry::InitAsRandomCourse(const CourseConfig::Course* drawn, GameModeData::PlayerMode playerMode) {
  course = drawn;
  courseId = drawn ? drawn->strokePlay.id : "";
  isRandom = true;
  // Hidden directly, without UpdateLockedTitle, because `drawn` may be null.
  lockedSelection->SetActive(false);
  newCourse->SetActive(false);
  randomCourseLabel->SetActive(true);
  courseNameBottom->SetText(
      GetExpandedString(playerMode == GameModeData::PlayerMode::Guest ? "AnyCourse" : "RandomCourse"));
}
// InitAsRandomCourse loads no picture, so this is a separate call.
void GameModeCourseEntry::SetMobileRandomCourseImage() {
  if (courseImage) ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl("courses/random_course.png"), courseImage);
}

void GameModeCourseEntry::UpdateLockedTitle() {
  const bool isLocked = CourseLogic::IsCourseLocked(*course);
  lockedSelection->SetActive(isLocked);
  if (isLocked) unlockLevel->SetText(StringTable::GetFormattedString("courselUnlocks", ToText(course->unlocksAtLevel)));
}

void GameModeCourseEntry::SetCourse(const GameModeData& data) {
  // A missing selection counts as random as well, which keeps the lines below from reading a null
  // course.
  const bool isDrawn = data.randomCourseSelected || !data.selectedCourse;
  randomCourseLabel->SetActive(isDrawn);
  courseNameBottom->SetText(isDrawn ? GetExpandedString("RandomCourse") : data.selectedCourse->name);
  if (!courseImage) return;
  // A course with the id "ABC" gives "courses/icons/course_icon_abc", followed by the bundle
  // ending.
  const std::string icon = "courses/icons/course_icon_" + (isDrawn ? "ran" : ToLower(data.selectedCourse->courseId));
  ImageLoader::Load(this, MediaProvider::GetTabletMediaBundleUrl(icon + std::string(Bundle::ending)), courseImage);
}

void GameModeCourseEntry::SetHighlight() { PlayTweenHelper::PlayTweenGroup(playTween, showHighlightTweenGroup, false); }
void GameModeCourseEntry::RemoveHighlight() {
  PlayTweenHelper::PlayTweenGroup(playTween, hideHighlightTweenGroup, false);
}
// The loads were registered under this tile, so they are removed with it.
void GameModeCourseEntry::Destroyed() { ImageLoader::Remove(this); }
