#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;
struct PlayerGameSession;
struct SwingMeterParameters;

// The players of a multiplayer game, beside the HUD, and the notebook button. Subclasses add the players' rows.
class MPHUDPanel : public BasePanel {
 public:
  virtual Ref<ClickListener> CreateClickListener() const;
  virtual void Init() { SetupNotebook(); }
  virtual void Refresh() {}
  virtual void MultiplayerClockActive(bool /*isActive*/) {}  // a player's shot clock starts or stops
  virtual void BeginShotSetup();
  virtual void EndShotSetup();
  void SetupNotebook();  // shows the button only to owners of a notebook

 protected:
  static bool IsOut(const PlayerGameSession& session);  // forfeited or disqualified
  void SignalTurn();                                    // notifies the signed-in player of their turn

  Part<SoundSource> audioClip{this, "audioClip"};
  Part<Button> notebookButton{this, "notebookButton"};
  Part<PlayTween> panelTween{this, "panelTween"};

 private:
  void Update() override;
  std::string FindAwaited() const;
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  Part<GameObject> awaitedParent{this, "awaitedParent"};  // shown while the game waits for a player
  Part<Label> awaitedLabel{this, "awaitedLabel"};
  std::string awaited;  // name of that player
  double awaitedSince = 0;
  std::shared_ptr<PlayerGameSession> followed;  // whose shot is being set up
};
