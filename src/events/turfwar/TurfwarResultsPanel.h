/*
 * Declares the panel for a finished turf war, which is filled once through Init and sent off
 * through Leave. It doesn't act on its close button itself; the owner does that.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

struct TurfWarEndEvent;

// The result of a turf war: both clubs, who has won, and what it brings.
class TurfwarResultsPanel final : public BasePanel {
 public:
  void Init(const TurfWarEndEvent& end);
  void Leave();
  // Gives the label's text with its commas, not a number, and is meaningful after Init has run.
  // The reference points into the label, so copy it if it must outlive the panel.
  const std::string& YourCoins() const { return yourCoinsLabel->Text(); }

  // Public so that the owner can wait for the click and then call Leave.
  Part<Button> closeButton{this, "closeButton"};

 private:
  // Expects the event's letter: "W" for a win, "T" for a tie, and a defeat for the rest.
  void ShowWinner(const std::string& matchState);
  void ShowSuperPass(bool isWon);

  // 1: the player's club, 2: the rival
  Part<Label> club1NameLabel{this, "club1NameLabel"}, club2NameLabel{this, "club2NameLabel"};
  Part<Label> club1LevelLabel{this, "club1LevelLabel"}, club2LevelLabel{this, "club2LevelLabel"};  // coins
  Part<TextureWidget> club1Image{this, "club1Image"}, club2Image{this, "club2Image"};
  Part<GameObject> club1VictoryOverlay{this, "club1VictoryOverlay"}, club2VictoryOverlay{this, "club2VictoryOverlay"};
  Part<PlayTween> club1Tween{this, "club1Tween"}, club2Tween{this, "club2Tween"};

  Part<Label> yourCoinsLabel{this, "yourCoinsLabel"}, yourClubXPLabel{this, "yourClubXPLabel"};
  Part<Label> superPassLabel{this, "superPassLabel"}, noPassesWonLabel{this, "noPassesWonLabel"};
  Part<GameObject> superPassSprite{this, "superPassSprite"};
  Part<Label> resultLabel{this, "resultLabel"}, messageLabel{this, "messageLabel"};
  Value<Color> winningLabelColor{this, "winningLabelColor", colors::White};
  Value<Color> losingLabelColor{this, "losingLabelColor", colors::White};
  // Moves the whole panel in and out, unlike the two club tweens, which celebrate the winner.
  Part<PlayTween> tween{this, "tween"};
};

Ref<TurfwarResultsPanel> CreateTurfwarResultsPanel();
