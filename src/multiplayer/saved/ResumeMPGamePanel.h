/*
 * Declares the panel for an interrupted game, which is either resumable with a countdown or over
 * with a reason. Init must come first, since it supplies the game that everything else reads; then
 * the caller waits on the click listener.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "net/records/SavedGame.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TextureWidget;

// An interrupted multiplayer game: the score and the time left to return or, if the game is over, the reason.
class ResumeMPGamePanel final : public BasePanel {
 public:
  ResumeMPGamePanel();
  ~ResumeMPGamePanel() override;

  void Init(const SavedMultiplayerGame& savedGame);
  // Listens to all three buttons, though they are never all shown together. The same listener
  // therefore still works after the countdown has swapped resume and forfeit for close.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, forfeitButton, resumeButton); }
  // True only after the countdown has run out in this panel. A game that was already over when
  // Init ran leaves it false.
  bool HasTimedOut() const { return hasTimedOut; }

 private:
  void ShowScores();
  void ShowCourse();
  void ShowAsResumable(bool isResumable);
  // Ends early, with an empty timer label, if the saved game has no timeout for the player or
  // team.
  Routine CountDown();
  std::string OpponentUserName() const;
  bool CurrentPlayerWins() const;
  std::string WithWinner(const std::string& reason) const;
  std::string ReasonForEndOfGame() const;

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> forfeitButton{this, "forfeitButton"};
  Part<Button> resumeButton{this, "resumeButton"};
  Part<GameObject> disconnectedSection{this, "disconnectedSection"};
  Part<GameObject> timerSection{this, "timerSection"};
  Part<Label> timerLabel{this, "timerLabel"};
  Part<Label> disconnectLabel{this, "disconnectLabel"};
  Part<Label> gameTypeLabel{this, "gameTypeLabel"};
  Part<Label> holeLabel{this, "holeLabel"};
  Part<Label> yourScore{this, "yourScore"};
  Part<Label> theirScore{this, "theirScore"};
  Part<Label> opponentName{this, "opponentName"};
  Part<Label> courseName{this, "courseName"};
  Part<Label> courseLocation{this, "courseLocation"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<GUIStreamedTexture> courseImage{this, "courseImage"};

  // The panel's own copy, so that the countdown doesn't depend on the caller's object.
  SavedMultiplayerGame game;
  bool hasTimedOut = false;
};

Ref<ResumeMPGamePanel> CreateResumeMPGamePanel();
