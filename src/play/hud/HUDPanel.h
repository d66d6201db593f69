#pragma once
#include <memory>
#include <optional>
#include <string>

#include "data/images/GUIStreamedTexture.h"
#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "play/hud/HUDNotices.h"
#include "play/hud/InvitationNotice.h"
#include "play/hud/VenueBoard.h"
#include "play/hud/WindArrow.h"
#include "ui/BasePanel.h"

class BuffRotationEntry;
class ClickListener;
struct Player;
struct PlayerGameSession;
struct ShotParameters;
struct SwingMeterParameters;

// The HUD's figures and buttons during a hole. Observes the shot that is being set up.
class HUDPanel final : public BasePanel {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;
  void ShareBuffsWith(ClickListener* clicks);  // adds the buffs' buttons, also those that appear later
  void Refresh();
  void SetGreenSpeed(bool show);  // visible only on and around the green
  void ShowPlayer(Player& player);
  void ShowWind(float direction, float directionJitter, const std::string& speed);
  void UpdateDistance();
  void ShowFullHud(bool isMultiplayer);
  void ToggleSpecificPanelSection(bool showsLeft, bool showsRight);
  void TogglePanelSection(bool isVisible) { ToggleSpecificPanelSection(isVisible, isVisible); }
  void BeginShotSetup();
  void EndShotSetup();
  bool FollowsShot() const { return followed != nullptr; }  // a shot is being set up
  void OnBallAtRest();
  Button* MenuButton() const { return menuButton; }  // The small map stays below these two.
  Button* ProfileButton() const { return profileButton; }

  // Make room for the in-game menu, and move back.
  void MoveIn();
  Routine MoveOut();
  bool isOut = false;

  Part<HUDNotices> notices{this, "notices"};
  Part<InvitationNotice> invitationNotice{this, "invitationNotice"};
  Part<VenueBoard> venue{this, "venue"};  // used only in a venue's game

 private:
  void OnHide() override;

  void RefreshGame();
  void ShowScore();
  void ShowHole();
  void ShowDisplays(bool isVenue);
  void OnBuffsChanged();
  void OnShotUpdate(const ShotParameters& shot, int flags);
  void OnFlagToggle(bool isVisible);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  // The board
  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> topLeftPanelSection{this, "topLeftPanelSection"};
  Part<PlayTween> leftAnchorPlayTween{this, "leftAnchorPlayTween"};
  PartList<GameObject> normalPlayDisplayLeft{this, "normalPlayDisplayLeft"};  // hidden in a venue's game
  Part<GameObject> holeParent{this, "holeParent"};
  Part<Label> holeNumber{this, "holeNumber"}, par{this, "par"};
  Part<GameObject> distanceParent{this, "distanceParent"};
  Part<Label> distance{this, "distance"}, distanceUnits{this, "distanceUnits"};
  Part<GameObject> overUnderParent{this, "overUnderParent"}, toPar{this, "toPar"};
  Part<Label> overUnderSign{this, "overUnderSign"}, overUnderPar{this, "overUnderPar"}, shotNumber{this, "shotNumber"};
  Part<GameObject> windDirectionParent{this, "windDirectionParent"};
  Part<WindArrow> windDirection{this, "windDirection"};
  Part<Label> windSpeed{this, "windSpeed"}, windUnits{this, "windUnits"};
  Part<GameObject> greenSpeedParent{this, "greenSpeedParent"};
  Part<Label> greenSpeedLabel{this, "greenSpeedLabel"};

  // The player and the buttons
  Part<GameObject> topRightPanelSection{this, "topRightPanelSection"};
  Part<GameObject> normalPlayDisplayRight{this, "normalPlayDisplayRight"};
  Part<Button> profileButton{this, "profileButton"};
  Part<GUIStreamedTexture> profilePic{this, "profilePic"};
  Part<Label> playerName{this, "playerName"}, coins{this, "coins"}, level{this, "level"};
  Part<ProgressBar> levelProgress{this, "levelProgress"};
  Part<GameObject> buffLocator{this, "buffLocator"};
  Part<BuffRotationEntry> buffEntry{this, "buffEntry"};
  Part<Button> menuButton{this, "menuButton"}, notebookButton{this, "notebookButton"};
  Part<Button> flagStickButton{this, "flagStickButton"};
  Part<GameObject> flagStickOff{this, "flagStickOff"};

  // Shown in a venue's game in place of the normal displays
  Part<GameObject> velMoraPlayDisplayLeft{this, "velMoraPlayDisplayLeft"};
  Part<GameObject> velMoraPlayDisplayRight{this, "velMoraPlayDisplayRight"};
  Part<Button> velmoraViewButton{this, "velmoraViewButton"}, velmoraScorecardButton{this, "velmoraScorecardButton"};
  Part<Button> velMoraRoomManageButton{this, "velMoraRoomManageButton"};

  Weak<ClickListener> buffClicks;
  bool showsPlayer = false, isShotUnderWay = false;
  std::shared_ptr<PlayerGameSession> followed;  // the player whose shot is being set up, or null
};
Ref<HUDPanel> CreateHUDPanel();

// Tween groups
namespace HUDTweens {
inline constexpr int boardIn = 1, roomForMenu = 10, setOfTheWeek = 14, puttPreview = 15, buffsOn = 200, buffsOff = -200;
}  // namespace HUDTweens
