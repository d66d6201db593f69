#pragma once
#include <memory>

#include "engine/object/Component.h"

class HUDCommand;
class InvitationNotice;
class MPBannerNotificationCommand;
struct Invitation;

// Invitations to other games that come during a round. A banner tells of them, and when it goes, a notice; either leads
// to the screen that answers them.
class HUDInvitations final : public Component {
 public:
  void Begin(HUDCommand* command, InvitationNotice* shownIn);
  Routine OpenList(std::shared_ptr<Invitation> first);  // which may be absent
  void CloseNotice();                                   // if none is left
  void DismissNotice();                                 // The player doesn't want to see it.

  // The banner makes way: for a while, or for a screen in front.
  void HoldBanner(bool isHeld);
  void DropBanner();

 private:
  void ShowNotice();  // of the last who invites, if anybody does
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);
  void OnBannerComplete(const std::shared_ptr<Invitation>& invitation);

  Weak<HUDCommand> hud;
  Weak<InvitationNotice> notice;
  Ref<MPBannerNotificationCommand> banner;
};
