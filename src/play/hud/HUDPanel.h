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

// What the player reads during a hole. It takes all of it from the game's session, and follows the shot that is being
// set up by itself.
class HUDPanel final : public BasePanel {
 public:
  void Init();  // for the game that is being played
  Ref<ClickListener> CreateClickListener() const;
  void ShareBuffsWith(ClickListener* clicks);  // which come and go, and are buttons too
  void Refresh();
  void SetGreenSpeed(bool show);  // shows only on and around the green
  void ShowPlayer(Player& player);
  void ShowWind(float direction, float directionJitter, const std::string& speed);
  void UpdateDistance();
  void ShowFullHud(bool isMultiplayer);
  void ToggleSpecificPanelSection(bool showsLeft, bool showsRight);
  void TogglePanelSection(bool isVisible) { ToggleSpecificPanelSection(isVisible, isVisible); }
  void BeginShotSetup();
  void EndShotSetup();
  bool FollowsShot() const { return followed != nullptr; }  // one that is being set up
  void OnBallAtRest();
  Button* MenuButton() const { return menuButton; }  // The small map stays below these two.
  Button* ProfileButton() const { return profileButton; }

  // It makes room for the menu, and takes it back.
  void MoveIn();
  Routine MoveOut();
  bool isOut = false;

  Part<HUDNotices> notices{this, "notices"};
  Part<InvitationNotice> invitationNotice{this, "invitationNotice"};
  Part<VenueBoard> venue{this, "venue"};  // only a venue's game shows anything of it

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
  PartList<GameObject> normalPlayDisplayLeft{this, "normalPlayDisplayLeft"};  // what a range doesn't have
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
  std::shared_ptr<PlayerGameSession> followed;  // whose shot is being set up
};
Ref<HUDPanel> CreateHUDPanel();

// The groups of the template's tweens.
namespace HUDTweens {
inline constexpr int boardIn = 1, roomForMenu = 10, setOfTheWeek = 14, puttPreview = 15, buffsOn = 200, buffsOff = -200;
}  // namespace HUDTweens
