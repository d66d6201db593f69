/*
 * Declares a panel that one Init call fills and that then reports the player's answer through a
 * click listener on its two buttons.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TextureWidget;
struct SavedGame;

// Shows a saved game: its course, its standing, and whether it can be resumed.
class ResumeGamePanel final : public BasePanel {
 public:
  // Constructor and destructor are defined in the .cpp file, since TextureWidget is an incomplete
  // type here.
  ResumeGamePanel();
  ~ResumeGamePanel() override;

  // With allowResume false, the resume button stays but is labelled as a restart, and a help text
  // gives the reason.
  void Init(const SavedGame& game, bool allowResume);
  // Both buttons share one listener, so the caller has to tell from the clicked object which one
  // it was.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(resumeButton, forfeitButton); }

 private:
  void ShowStanding(const SavedGame& game);
  void ShowCourse(const std::string& courseId, bool allowResume);
  void ShowChoice(const SavedGame& game, bool allowResume);

  // ShowCourse loads the picture into this texture, while ShowChoice decides whether it is
  // visible.
  Part<GUIStreamedTexture> glamourTexture{this, "glamourTexture"};
  Part<GameObject> glamourNoTablet{this, "glamourNoTablet"};
  Part<GameObject> glamourSingleRound{this, "glamourSingleRound"};
  Part<GameObject> courseNameParent{this, "courseNameParent"};
  Part<TextureWidget> courseFlagSprite{this, "courseFlagSprite"};
  Part<Label> courseNameLabel{this, "courseNameLabel"};
  Part<Label> courseDescriptionLabel{this, "courseDescriptionLabel"};
  Part<GameObject> customCourse{this, "customCourse"};
  Part<Label> customCourseLabel{this, "customCourseLabel"};

  Part<Label> gameTypeLabel{this, "gameTypeLabel"};
  Part<Label> holeLabel{this, "holeLabel"};
  Part<Label> scoreLabel{this, "scoreLabel"};
  Part<Label> savedDateLabel{this, "savedDateLabel"};
  // The container is switched off when there is no help line, so helpTextLabel is not seen empty.
  Part<GameObject> helpText{this, "helpText"};
  Part<Label> helpTextLabel{this, "helpTextLabel"};

  Part<Button> resumeButton{this, "resumeButton"};
  Part<Label> resumeButtonLabel{this, "resumeButtonLabel"};
  Part<Button> forfeitButton{this, "forfeitButton"};
  Part<Label> forfeitButtonLabel{this, "forfeitButtonLabel"};
};

Ref<ResumeGamePanel> CreateResumeGamePanel();
