#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class ClickListener;
struct PlayerGameSession;

// A player's row in the multiplayer HUD, with profile, score and shot clock.
class PlayerHUDEntry : public TemplateParts {
 public:
  using Session = std::shared_ptr<PlayerGameSession>;

  void Init(const Session& session);
  // `isClockActive`: the active player's shot clock has just started. Ignored if `isRefresh` is set.
  void UpdatePlayer(const Session& session, bool isClockActive, bool isRefresh);
  Ref<ClickListener> CreateClickListener() const;  // of the button that opens the player's profile

  Session playerSession;
  bool isPlayersTurn = false;

 protected:
  virtual bool ShowsClubPass() const = 0;
  virtual bool ShowsClubMembership() const = 0;
  virtual void OnTurnStarts() {}

  Part<PlayTween> playTween{this, "playTween"};

 private:
  void Update() override;
  void ShowScore();
  void ShowProgress();  // shows the strokes, or that the player is still loading
  void ShowShotNumber();
  void ShowTeam();
  void ShowClock(bool isRunning);
  void PlayGroup(int group, bool forward);

  Part<Button> profileButton{this, "profileButton"};
  Part<GUIStreamedTexture> profileImage{this, "profileImage"};
  Part<Label> playerName{this, "playerName"}, level{this, "level"}, tier{this, "tier"};
  Part<TextureWidget> countryFlag{this, "countryFlag"};
  Part<GameObject> ccPassParent{this, "ccPassParent"}, jexNationFlagParent{this, "jexNationFlagParent"};
  Part<Sprite> teamColor{this, "altShotHoleProgressTeamColor"};
  Part<GameObject> scoreParent{this, "scoreParent"}, loadingParent{this, "loadingParent"};
  Part<GameObject> tieBreakerParent{this, "tieBreakerParent"};
  Part<Label> score{this, "score"}, activeShot{this, "activeShot"}, inactiveShot{this, "inactiveShot"};
  Part<Label> timer{this, "timer"};
  Value<float> timerColorModTimeSec{this, "timerColorModTimeSec", 10};

  bool isLoading = false, isClockRunning = false, isTimeShort = false;
};

// Row for all games except coin games.
class GameModeHudEntry final : public PlayerHUDEntry {
  bool ShowsClubPass() const override;
  bool ShowsClubMembership() const override;
};

// Row for coin games. Hides the opponent's benefits.
class MultiplayerHUDEntry final : public PlayerHUDEntry {
  bool ShowsClubPass() const override { return ShowsClubMembership(); }
  bool ShowsClubMembership() const override;
  void OnTurnStarts() override;
};
