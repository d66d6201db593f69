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

// A player's row in the HUD of a game with others: who they are, how they stand, and the clock of their shot.
class PlayerHUDEntry : public TemplateParts {
 public:
  using Session = std::shared_ptr<PlayerGameSession>;

  void Init(const Session& session);
  // The clock of whose turn it is has just started, or doesn't run. A refresh leaves it as it is.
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
  void ShowProgress();  // the strokes, or that the player's client is still loading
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

// The row of all games but those for coins.
class GameModeHudEntry final : public PlayerHUDEntry {
  bool ShowsClubPass() const override;
  bool ShowsClubMembership() const override;
};

// The row of a game for coins: the opponent's benefits don't show.
class MultiplayerHUDEntry final : public PlayerHUDEntry {
  bool ShowsClubPass() const override { return ShowsClubMembership(); }
  bool ShowsClubMembership() const override;
  void OnTurnStarts() override;
};
