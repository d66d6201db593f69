/*
 * Declares the board that takes over parts of the HUD in a venue's game. The owning panel hands
 * itself over in Begin, and the two then call each other: the board asks the panel to refresh and
 * to show wind and distance, and the panel can use the small setters here. Some parts bear the
 * same names as parts of HUDPanel, so a change to their visibility here has to agree with what the
 * panel does.
 */
#pragma once
#include <string>

#include "engine/data/TimeSpan.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class HUDPanel;
class VelmoraLeaderboardDisplay;

// What the HUD shows in a venue's game: the bonus target, the room's timer, the streak, the room's leaderboard, and the
// host's button.
class VenueBoard final : public TemplateParts {
 public:
  // Call this before the other methods that use the panel or the leaderboard.
  void Begin(HUDPanel* panel);
  void Refresh();
  void BeginShotSetup();
  void ShowDistance(const std::string& text) { bonusTargetDistance->SetText(text); }
  void OnBonusSelected();
  void OnGameOver();

  void SetRoomTime(TimeSpan remaining);
  void HideTimerLabel();
  // Reads the object's active state directly, so it follows SetRoomTime and HideTimerLabel without
  // a flag of its own.
  bool ShowsTimer() const { return timerParent->IsActive(); }
  void HideBonusTarget() { bonusTargetParent->SetActive(false); }

  void ToggleVelmoraLeaderboardDisplay();
  void ClearVelMoraLeaderboardDisplay();
  void RefreshLeaderboardDisplay();
  void UpdatePositions();
  void ShowViewButton(bool isShown, int players);
  // With playAnimation false, the label, effects and recorded group still change; only the tween
  // is left out.
  void UpdatePlayerStreak(bool playAnimation);
  void HideStreak() { ShowStreakEffect(-1); }

  void ShowRoomManager(bool isHost) { velMoraRoomManager->SetActive(isHost); }
  void MoveVelmoraManagementIn();
  void MoveVelmoraManagementOut();

 private:
  void ShowBonusTarget();
  void ShowStreakEffect(int index);
  Routine RevealLeaderboard();

  Part<GameObject> velMoraRoomManager{this, "velMoraRoomManager"}, bonusTargetParent{this, "bonusTargetParent"};
  Part<GameObject> velMoraPlayDisplayRight{this, "velMoraPlayDisplayRight"};
  Part<Sprite> velMoraTargetDisplay{this, "velMoraTargetDisplay"};
  PartList<Widget> bonusSprites{this, "bonusSprites"};
  Part<Label> bonusTargetDistance{this, "bonusTargetDistance"};
  Part<Label> bonusStreakLabel{this, "bonusStreakLabel"}, bonusStreakEchoLabel{this, "bonusStreakEchoLabel"};
  Part<Label> streakLabel{this, "streakLabel"};
  PartList<GameObject> streakFX{this, "streakFX"};
  // The group of each tween is also state: it tells which animation was last chosen, and 0 in
  // velMoraTween means the target hasn't been selected for this shot.
  Part<PlayTween> velMoraTween{this, "velMoraTween"}, velMoraPlayTween{this, "velMoraPlayTween"};
  Part<GameObject> viewBarParent{this, "viewBarParent"};
  Part<Label> playerCountLabel{this, "playerCountLabel"};
  Part<GameObject> timerParent{this, "timerParent"};
  Part<Label> timerLabel{this, "timerLabel"}, timerLargeLabel{this, "timerLargeLabel"};

  // Parts of the normal board
  Part<GameObject> distanceParent{this, "distanceParent"}, overUnderParent{this, "overUnderParent"};
  Part<GameObject> windDirectionParent{this, "windDirectionParent"};
  Part<Label> windSpeed{this, "windSpeed"}, windUnits{this, "windUnits"}, par{this, "par"};
  Part<GameObject> jexNationFlag{this, "jexNationFlag"}, flagStickButton{this, "flagStickButton"};
  Part<GameObject> invitationNotice{this, "invitationNotice"};

  // Null until Begin.
  Weak<HUDPanel> hud;
  // Created by Begin in a venue's game only; the leaderboard methods and BeginShotSetup use it
  // without a check.
  Ref<VelmoraLeaderboardDisplay> velMoraDisplay;
};
