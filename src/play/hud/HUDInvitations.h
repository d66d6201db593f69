#pragma once
#include <memory>

#include "engine/object/Component.h"

class HUDCommand;
class InvitationNotice;
class MPBannerNotificationCommand;
struct Invitation;

// Announces invitations to other games during a round, first with a banner and then with a notice. Both open the list
// of invitations.
class HUDInvitations final : public Component {
 public:
  void Begin(HUDCommand* command, InvitationNotice* shownIn);
  Routine OpenList(std::shared_ptr<Invitation> first);  // `first` may be null
  void CloseNotice();                                   // if no invitation is left
  void DismissNotice();                                 // called when the player closes the notice

  // Hides the banner while the HUD is suspended, or removes it for a screen in front.
  void HoldBanner(bool isHeld);
  void DropBanner();

 private:
  void ShowNotice();  // for the latest invitation, if any
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);
  void OnBannerComplete(const std::shared_ptr<Invitation>& invitation);

  Weak<HUDCommand> hud;
  Weak<InvitationNotice> notice;
  Ref<MPBannerNotificationCommand> banner;
};
