/*
 * Fills a course tile for one of three uses: a configured course, a club's course, or a random
 * draw. The tile keeps a pointer to the course configuration and an id that callers read later.
 * Each Init loads its picture through ImageLoader with the tile as owner, and Destroyed ends that
 * tie.
 */
#include "play/game/select/CourseSelector.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/files/Resources.h"
#include "engine/ui/TextureWidget.h"

CourseSelector::CourseSelector() = default;

void ShowCourseFlag(const CourseConfig::Course& course, TextureWidget& target) {
  const std::string flag = "Textures/HD/sc_flag_" + course.flag + "_hd";
  // A flag without a picture file hides the widget instead of showing a wrong or blank flag.
  const bool hasFlag = Resources::FindPath(flag, Resources::Kind::Picture).has_value();
  target.gameObject->SetActive(hasFlag);
  if (hasFlag) target.SetPicture(flag);
}

void CourseSelector::Init(const CourseConfig::Course& shown, GameType gameType) {
  course = &shown;
  // Match play identifies the course by its stroke play, the other game types by the course
  // itself.
  courseId = gameType == GameType::MatchPlay ? shown.strokePlay.id : shown.courseId;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(shown.courseImage + ".png"), courseImage);
  randomCourseLabel->SetActive(false);
  courseDescriptionSection->SetActive(true);
  courseNameTop->SetText(ToUpper(shown.name));
  courseNameBottom->SetText(ToUpper(shown.LocationText()));
  // A course marked both new and coming soon shows just the "new" badge.
  comingSoon->SetActive(shown.comingSoon && !shown.newCourse);
  newCourse->SetActive(shown.newCourse);

  const bool isCustom = ccCourse && ccCourse->isVirtual;
  customCourseIcon->SetActive(isCustom);
  if (isCustom) {
    flag->gameObject->SetActive(false);
  } else {
    ShowCourseFlag(shown, *flag);
  }
}

void CourseSelector::Init(const CCCourse& ofClub, const CourseConfig::Course& shown) {
  // Has to be set before the other Init, which reads ccCourse to choose between the custom icon
  // and the flag.
  ccCourse = ofClub;
  Init(shown, GameType::None);
}

void CourseSelector::InitAsRandomCourse(const CourseConfig::Course& drawn) {
  SetNewRandomCourse(drawn);
  courseDescriptionSection->SetActive(false);
  randomCourseLabel->SetActive(true);
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl("courses/random_course.png"), courseImage);
}

// Changes the course behind the tile but not its look, so a new draw does not give away the
// result.
void CourseSelector::SetNewRandomCourse(const CourseConfig::Course& drawn) {
  course = &drawn;
  courseId = drawn.strokePlay.id;
}

void CourseSelector::Destroyed() { ImageLoader::Remove(this); }
