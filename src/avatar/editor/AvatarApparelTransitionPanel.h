#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The two badges of the editor, each of which leads to the other view.
class AvatarApparelTransitionPanel final : public BasePanel {
 public:
  Part<Button> avatarButton{this, "avatarButton"}, apparelButton{this, "apparelButton"};

  Ref<ClickListener> CreateClickListener() const { return ListenTo(avatarButton, apparelButton); }
  void TweenAvatarBadge(bool toShow) { TweenBadge(avatarButton, showAvatarTweenGroup, avatarVisible, toShow); }
  void TweenApparelBadge(bool toShow) { TweenBadge(apparelButton, showApparelTweenGroup, apparelVisible, toShow); }

 private:
  void Created() override;
  void TweenBadge(Button* button, int tweenGroup, bool& isShown, bool toShow);

  Part<PlayTween> playTween{this, "playTween"};
  Value<int> showAvatarTweenGroup{this, "showAvatarTweenGroup", 1};
  Value<int> showApparelTweenGroup{this, "showApparelTweenGroup", 2};
  bool avatarVisible = false, apparelVisible = false;
};

Ref<AvatarApparelTransitionPanel> CreateAvatarApparelTransitionPanel();
