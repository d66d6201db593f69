#pragma once
#include <string>

#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"

// Says in a corner of the HUD who invites the player, and how many do. Who plays with a swing device isn't told.
class InvitationNotice final : public TemplateParts {
 public:
  void OnInvitation(const std::string& username, const std::string& pictureUrl);
  void OnCloseInvitationNotification();  // with others still waiting it stays, and counts them
  void Dismiss();                        // until the next one comes

  Part<Button> invitesButton{this, "invitesButton"}, mpNotificationCloseButton{this, "mpNotificationCloseButton"};

 private:
  Part<GUIStreamedTexture> mpProfileTexture{this, "mpProfileTexture"};
  Part<Label> mpInviteNameLabel{this, "mpInviteNameLabel"}, mpInviteAmountLabel{this, "mpInviteAmountLabel"};
};
