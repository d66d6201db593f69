#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "play/game/select/CourseSelector.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A tile for each course.
class CourseSelectPanel final : public BasePanel {
 public:
  using Courses = std::vector<const CourseConfig::Course*>;
  void Init(const CourseConfig::Course* centerOn, const Courses& offered);
  Routine FadeOn();
  Ref<ClickListener> CreateClickListener() const;                          // of the tiles
  Ref<ClickListener> CreateMenuClickListener();                            // of the tiles and the play menu's buttons
  CourseSelector* CourseSelectorForCourseId(const std::string& id) const;  // `id`: of a stroke play or a challenge

  Part<GameObject> fteReference{this, "fteReference"};

 private:
  Part<GameObject> courseSelectionTemplate{this, "courseSelectionTemplate"};
  Part<GameObject> grid{this, "grid"};
  Part<GameObject> menuButtons{this, "menuButtons"};
  PartList<Button> buttons{this, "buttons"};
  Part<Button> trainingButton{this, "trainingButton"};
  Part<PlayTween> playTween{this, "playTween"};
  std::vector<Ref<CourseSelector>> courses;
};

Ref<CourseSelectPanel> CreateCourseSelectPanel();
