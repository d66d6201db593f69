/*
 * Declares the course tile, a helper that draws a course's flag, and a component that redirects
 * clicks to a tile. A tile must be filled by one of its Init methods before its course is read.
 */
#pragma once
#include "clubs/ClubCourses.h"
#include "core/terms/GameType.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "play/world/CourseConfig.h"

class TextureWidget;

void ShowCourseFlag(const CourseConfig::Course& course, TextureWidget& target);  // hidden when there is none

// The tile of one course: its picture, name and place.
class CourseSelector final : public TemplateParts {
 public:
  CourseSelector();

  void Init(const CourseConfig::Course& shown, GameType gameType);
  void Init(const CCCourse& ofClub, const CourseConfig::Course& shown);
  void InitAsRandomCourse(const CourseConfig::Course& drawn);
  void SetNewRandomCourse(const CourseConfig::Course& drawn);
  void SetHighlight() { selectionSection->SetActive(true); }
  void RemoveHighlight() { selectionSection->SetActive(false); }

  // Not the same kind of id in all cases: the stroke play's id for match play and random courses,
  // otherwise the course's own.
  std::string courseId;
  // Not owned: the course must live at least as long as the tile. Null until the tile is filled.
  const CourseConfig::Course* course = nullptr;
  // Set just for a club's course; if that one is virtual, the tile shows customCourseIcon in place
  // of the flag.
  std::optional<CCCourse> ccCourse;

 private:
  void Destroyed() override;

  Part<GameObject> selectionSection{this, "selectionSection"};
  Part<GameObject> comingSoon{this, "comingSoon"};
  Part<GameObject> newCourse{this, "newCourse"};
  Part<GameObject> courseDescriptionSection{this, "courseDescriptionSection"};
  Part<Label> courseNameTop{this, "courseNameTop"};
  Part<Label> courseNameBottom{this, "courseNameBottom"};
  Part<GameObject> randomCourseLabel{this, "randomCourseLabel"};
  Part<TextureWidget> flag{this, "flag"};
  Part<GUIStreamedTexture> courseImage{this, "courseImage"};
  Part<GameObject> customCourseIcon{this, "customCourseIcon"};
};

// Makes a click on this component's object count as a click on the tile.
class CourseSelectorButtonReference final : public Component {
 public:
  // Weak, so this component does not keep a destroyed tile alive.
  Weak<CourseSelector> courseSelector;
};
