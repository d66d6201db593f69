/*
 * Binds the parts of the invitation banner and lets its owner fill it, listen to its two buttons
 * and close it; Init() comes first, and ClosePanel() is awaited before the panel is released.
 */
#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct Invitation;

class MPBannerNotificationPanel final : public BasePanel {
 public:
  void Init(const Invitation& invitation);
  // Both buttons feed one listener, so the caller tells them apart by the clicked object's name.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, backgroundButton); }
  Routine ClosePanel();

 private:
  Part<NewsStand> place{this, "place"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> backgroundButton{this, "backgroundButton"};
  Part<Label> inviteNameLabel{this, "inviteNameLabel"};
  Part<TextureWidget> profileTexture{this, "profileTexture"};
  Part<PlayTween> playTween{this, "playTween"};
  // The one optional part: test it before use.
  Part<SoundSource> notificationSound{this, "notificationSound", Optional};
};

Ref<MPBannerNotificationPanel> CreateMPBannerNotificationPanel();
Ref<MPBannerNotificationPanel> CreatePRoomBannerNotificationPanel();  // for a room of the venue
