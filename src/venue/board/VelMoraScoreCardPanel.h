/*
 * Declares the score card as three nested templates: the panel holds rows, a row holds circles,
 * and a circle shows one ball. Data goes down this chain once, through Init and Show, and clicks
 * come back through the listener that the panel creates. Parts are bound by the name given as a
 * string, so those names must match the template.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"

class ClickListener;
struct Player;
struct VelMoraShot;
struct VelmoraShotSession;

// A ball of a player.
class VelMoraScoreCircle final : public TemplateParts {
 public:
  // The values are passed on as tween group numbers. PlayBonus already uses 6, so a sixth look
  // can't simply be added at the end.
  enum class ShotDisplayType { Normal = 1, Missed, Double, HighlightedMissed, HighlightedDouble };

  void Show(const VelMoraShot* shot, bool isOwn);  // null: not played
  void PlayBonus();                                // animates the bonus from the previous ball

 private:
  Part<PlayTween> looks{this, "looks"};
  Part<Label> points{this, "points"};
  Part<GameObject> bonusEffect{this, "bonusEffect"};
};

// A player with the points of each ball, or with the rewards of the game.
class VelMoraScoreEntry final : public TemplateParts {
 public:
  // The position is the place on the card, from 1. With inGame set, the last bonus isn't
  // announced.
  void Init(const VelmoraShotSession& shots, int position, bool inGame);
  void ShowEndGame(bool isShown);

 private:
  void ShowPlayer(const Player& player);
  void ShowLastBonus(const VelmoraShotSession& shots);
  void UpdateGameEndResult(const std::string& userId);
  Part<Label> positionLabel{this, "positionLabel"}, playerNameLabel{this, "playerNameLabel"};
  Part<Label> playerLevel{this, "playerLevel"}, playerTier{this, "playerTier"}, clubName{this, "clubName"};
  Part<GameObject> playerVerified{this, "playerVerified"}, playerNationMember{this, "playerNationMember"};
  Part<Label> totalScoreLabel{this, "totalScoreLabel"}, multiplierMessage{this, "multiplierMessage"};
  // Its size limits how many shots a row can show; further shots still count in the total.
  PartList<VelMoraScoreCircle> circles{this, "circles"};  // one for each ball
  Part<Label> statsEarnedLabel{this, "statsEarnedLabel"}, statsLastWeekLabel{this, "statsLastWeekLabel"};
  Part<Label> statsStandingLabel{this, "statsStandingLabel"};
  Part<GameObject> scoresParent{this, "scoresParent"}, statsParent{this, "statsParent"}, glowEffect{this, "glowEffect"};
  Part<TextureWidget> profileTexture{this, "profileTexture"}, playerFlag{this, "playerFlag"};
  PartList<Widget> colorSprite{this, "colorSprite"};
};

class VelMoraScoreCardPanel final : public BasePanel {
 public:
  // Call it once per panel, before the other methods: it appends rows without removing earlier
  // ones.
  void Init(bool inGame);
  Ref<ClickListener> CreateClickListener() const;
  // Relies on showsEndGame, which ShowEndGame updates on each call, so direct calls and toggling
  // stay in step.
  void ToggleView() { ShowEndGame(!showsEndGame); }
  void ShowEndGame(bool isShown);  // rewards instead of scores
  void SetNextGameTimer(int seconds);
  void HideGameTimer();
  Part<GameObject> displayParent{this, "displayParent"};

 private:
  Routine Show(Ref<GameObject> row);
  Part<ScrollView> playersScroll{this, "playersScroll"};
  // Init makes a copy of this row for each player and fills the copy.
  Part<VelMoraScoreEntry> scoreCardEntryPrefab{this, "scoreCardEntryPrefab"};
  Part<GameObject> playerEntries{this, "playerEntries"};
  Part<Button> continueButton{this, "continueButton"}, shareButton{this, "shareButton"};
  Part<Button> mainMenuButton{this, "mainMenuButton"}, rematchButton{this, "rematchButton"};
  Part<Button> leaderboardButton{this, "leaderboardButton"}, toggleButton{this, "toggleButton"};
  Part<GameObject> buttonGroup1{this, "buttonGroup1"}, buttonGroup2{this, "buttonGroup2"};
  Part<GameObject> gameTimerParent{this, "gameTimerParent"};
  Part<Label> nonPendingLabel{this, "nonPendingLabel"};
  Part<Label> gameTimer{this, "gameTimer"}, gameState{this, "gameState"};
  // In the order of the places, the best first. Empty means that there was no session when Init
  // ran.
  std::vector<Ref<VelMoraScoreEntry>> entries;
  bool showsEndGame = false, isInGame = false;
};
Ref<VelMoraScoreCardPanel> CreateVelMoraScoreCardPanel();
