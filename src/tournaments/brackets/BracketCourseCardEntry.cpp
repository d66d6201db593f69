/*
 * Fills the card for the course of one bracket round. Init looks the course up in the client's
 * configuration and hides the card when it isn't found; otherwise FindHoles picks the picture and
 * the text key as a pair, so that both describe the same holes. ShowRound touches just the colour
 * and the clock, so the highlight can change without loading the picture again.
 */
#include "tournaments/brackets/BracketCourseCardEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "play/world/course/CourseSelectLogic.h"
#include "tournaments/Round.h"

namespace {
struct HolesOfRound {
  std::string image;
  const char* key;
};

HolesOfRound FindHoles(const CourseConfig::Course& course, const Round& round) {
  const auto& play = course.strokePlay;
  const auto group = [&](const auto& holes, const char* key) {
    return HolesOfRound{CourseSelectLogic::GetHoleGroupImage(holes, course.courseImage), key};
  };
  // Reads round.course without a check, which holds because Init returns early when it is null.
  // Stroke play with Front gives the front9 picture and "strokeplaydisplay.Front9"; a mode not
  // listed here falls through to the course's own picture.
  if (round.course->courseType == CourseOffer::CourseType::StrokePlay) {
    switch (round.courseMode) {
      case CourseMode::Front: return group(play.front9, "strokeplaydisplay.Front9");
      case CourseMode::Back: return group(play.back9, "strokeplaydisplay.Back9");
      case CourseMode::Full: return group(play.full18, "strokeplaydisplay.Full18");
      case CourseMode::Random: return group(play.random3, "strokeplaydisplay.Random3");
      default: break;
    }
  }
  return {course.courseImage, "strokeplaydisplay.CTTH"};
}
}  // namespace

void BracketCourseCardEntry::ShowRound(const Color& color, bool hasClock) {
  roundNumber->SetColor(color);
  courseClock->SetActive(hasClock);
}

void BracketCourseCardEntry::Init(int number, const Round& round) {
  const auto* course = round.course ? CourseConfig::Instance().FindByCourseId(round.course->code) : nullptr;
  gameObject->SetActive(course);
  if (!course) return;
  const HolesOfRound holes = FindHoles(*course, round);
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(holes.image + ".png"), courseTexture);
  roundNumber->SetText(StringTable::GetFormattedString("bracketRound2", ToText(number)));
  courseName->SetText(StringHelper::CapitalizeFirstLetters(course->shortName));
  holeName->SetText(StringTable::GetExpandedString(holes.key));
}
