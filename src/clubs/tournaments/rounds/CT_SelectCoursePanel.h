/*
 * Lets a player browse two lists of courses and reports clicks without changing the tournament.
 * The owner calls Init, then waits on a new CreateClickListener each time, passes tab clicks to
 * ShowChosenTab and asks CourseOf about the others.
 */
#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "play/game/select/CourseSelector.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The courses for a round of a club tournament, on two tabs: the game's courses and the club's own.
class CT_SelectCoursePanel final : public BasePanel {
 public:
  void Init(std::vector<CCCourse> available, std::vector<CCCourse> custom, const std::string& chosenCode);
  bool IsTab(const GameObject* clicked) const;
  // Rebuilds the tiles for the toggle that is on; listeners and CourseSelector pointers from
  // before this call no longer match the tiles shown.
  void ShowChosenTab();
  Ref<ClickListener> CreateClickListener() const;
  // The pointer belongs to the panel and is good only while its tab stays open.
  CourseSelector* CourseOf(const GameObject* clicked) const;  // null: not a course
  Routine AnimateOut();

 private:
  void ShowJEXCourses();
  void ShowCustomCourses();
  void Clear();
  void AddTile(const CCCourse& course, const CourseConfig::Course& config, std::size_t index);
  void CenterOnFirstOrSelectedCourse();

  Part<Toggle> jexCoursesButton{this, "jexCoursesButton"};
  Part<Toggle> customCoursesButton{this, "customCoursesButton"};
  Part<GameObject> courseSelectionPrefab{this, "courseSelectionPrefab"};
  Part<Button> continueButton{this, "continueButton"};
  Part<GameObject> courseButtonTable{this, "courseButtonTable"};
  Part<ScrollView> scrollViewMobile{this, "scrollViewMobile"};
  Part<GameObject> courseGrid{this, "courseGrid"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> fadeOutTweenGroup{this, "fadeOutTweenGroup", -10};

  // The tiles of the open tab only, in the order they have in the grid.
  std::vector<Ref<CourseSelector>> courses;
  std::vector<CCCourse> availableCourses, customCourses;
  // Set in Init and not changed by clicks, so switching tabs highlights the same course again.
  std::string selectedCode;
};

Ref<CT_SelectCoursePanel> CreateCT_SelectCoursePanel();
