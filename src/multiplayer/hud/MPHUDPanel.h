#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;
struct PlayerGameSession;
struct SwingMeterParameters;

// The players of a game with others, beside the HUD, and the notebook's button. Each kind of game shows its own rows.
class MPHUDPanel : public BasePanel {
 public:
  virtual Ref<ClickListener> CreateClickListener() const;
  virtual void Init() { SetupNotebook(); }
  virtual void Refresh() {}
  virtual void MultiplayerClockActive(bool /*isActive*/) {}  // a player's shot clock starts or stops
  virtual void BeginShotSetup();
  virtual void EndShotSetup();
  void SetupNotebook();  // its button is there for those who own one

 protected:
  static bool IsOut(const PlayerGameSession& session);  // left, or was sent away
  void TellOfTurn();                                    // to the signed-in player, when it is theirs

  Part<SoundSource> audioClip{this, "audioClip"};
  Part<Button> notebookButton{this, "notebookButton"};
  Part<PlayTween> panelTween{this, "panelTween"};

 private:
  void Update() override;
  std::string FindAwaited() const;
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  Part<GameObject> awaitedParent{this, "awaitedParent"};  // Somebody's client doesn't get ready: the line may be gone.
  Part<Label> awaitedLabel{this, "awaitedLabel"};
  std::string awaited;  // who that is
  double awaitedSince = 0;
  std::shared_ptr<PlayerGameSession> followed;  // whose shot is being set up
};
