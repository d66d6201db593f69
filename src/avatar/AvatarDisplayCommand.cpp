#include "avatar/AvatarDisplayCommand.h"

#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/tweens/PlayTweenHelper.h"

class AvatarDisplayPanel final : public BasePanel {
 public:
  void Fade(bool in) { PlayTweenHelper::PlayTweenGroup(playTween, in ? 10 : -10, true); }

 private:
  Part<PlayTween> playTween{this, "playTween"};
};
static Ref<AvatarDisplayPanel> CreateAvatarDisplayPanel();
PANEL(CreateAvatarDisplayPanel, AvatarDisplayPanel, "AvatarDisplayPanel", BaseWidth)

void AvatarDisplayCommand::OnRun() {
  panel = Own(CreateAvatarDisplayPanel());
  panel->Fade(true);
}
void AvatarDisplayCommand::OnSuspend() { panel->Fade(false); }
void AvatarDisplayCommand::OnResume() { panel->Fade(true); }
