#pragma once
#include <string>

#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"

// Shows who has invited the player, and the number of invitations. Hidden in swing device mode.
class InvitationNotice final : public TemplateParts {
 public:
  void OnInvitation(const std::string& username, const std::string& pictureUrl);
  void OnCloseInvitationNotification();  // hides the notice if no invitation is left
  void Dismiss();                        // until the next invitation

  Part<Button> invitesButton{this, "invitesButton"}, mpNotificationCloseButton{this, "mpNotificationCloseButton"};

 private:
  Part<GUIStreamedTexture> mpProfileTexture{this, "mpProfileTexture"};
  Part<Label> mpInviteNameLabel{this, "mpInviteNameLabel"}, mpInviteAmountLabel{this, "mpInviteAmountLabel"};
};
