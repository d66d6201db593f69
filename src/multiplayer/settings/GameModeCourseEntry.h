#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "multiplayer/settings/GameModeData.h"

// The tile of a course that a game with others can be played on, or of a random one.
class GameModeCourseEntry final : public TemplateParts {
 public:
  void Init(const CourseConfig::Course& shown, GameType gameType);
  // The tile selects `drawn` until another course is drawn.
  void InitAsRandomCourse(const CourseConfig::Course* drawn, GameModeData::PlayerMode playerMode);
  void SetMobileRandomCourseImage();
  void SetCourse(const GameModeData& data);  // shows the selected course
  void SetHighlight();
  void RemoveHighlight();

  std::string courseId;
  bool isRandom = false;
  const CourseConfig::Course* course = nullptr;
  Part<Button> selectButton{this, "selectButton"};

 private:
  void Destroyed() override;
  void UpdateLockedTitle();

  Part<GameObject> lockedSelection{this, "lockedSelection"};
  Part<GameObject> newCourse{this, "newCourse"};
  Part<Label> courseNameBottom{this, "courseNameBottom"};
  Part<Label> unlockLevel{this, "unlockLevel"};
  Part<GameObject> randomCourseLabel{this, "randomCourseLabel"};
  Part<GUIStreamedTexture> courseImage{this, "courseImage", Optional};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> showHighlightTweenGroup{this, "showHighlightTweenGroup", 15};
  Value<int> hideHighlightTweenGroup{this, "hideHighlightTweenGroup", -15};
};
