/*
 * Waits until no match search is in the way, then shows one of two banner panels and ends on a
 * click, on the timeout or once the invitation is no longer pending. The invitation is shared and
 * its type is read again on each check, so a change made elsewhere ends either wait. A click on
 * the open button is the one thing that changes the result from None.
 */
#include "multiplayer/match/MPBannerNotificationCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "ui/OwnPanel.h"

Ref<MPBannerNotificationCommand> MPBannerNotificationCommand::Create(BaseCommand* parent,
                                                                     const std::shared_ptr<Invitation>& invitation) {
  const auto command = TypedBaseCommand::Create(parent);
  command->invitation = invitation;
  return command;
}

// Gives seconds. A banner timeout below 1 gives way to the response timeout: 0 and 15 give 15. A
// Velmora invite gets at least 20, so 15 becomes 20 but 30 stays 30.
static double TimeOut(const Invitation& invitation) {
  constexpr double countdownInBay = 20;
  const auto& times = MobileConfigRepository::Vars().multiplayer.invitedPlay;
  const double usual = times.inviteBannerTimeout >= 1 ? times.inviteBannerTimeout : times.inviteResponseTimeout;
  return invitation.IsVelmoraInvite() ? std::max(usual, countdownInBay) : usual;
}
// Also true between two lobbies of the same search.
static bool IsSearching(GameObject* root) {
  const auto* search = BaseCommand::FindCommand<CreateQuickMpGameCommand>(root);
  return (search && search->IsRunning()) || BaseCommand::FindCommand<MPAutoLobbyCommand>(root);
}
bool MPBannerNotificationCommand::IsOver() const {
  return invitation->type != Invitation::Type::Invite_Client && invitation->type != Invitation::Type::Invite_Server;
}

Routine MPBannerNotificationCommand::RunInternal() {
  // During a search, the versus panel would cover the banner.
  co_await Until([this] { return IsOver() || !IsSearching(Root()); });
  // The wait above has two possible causes; if the invitation ended during the search, no panel is
  // created.
  if (IsOver()) co_return;
  const NotificationManagerCommand::Pause newsWait;  // news banners use the same place
  const auto panel = OwnPanel(
      this, invitation->IsVelmoraInvite() ? CreatePRoomBannerNotificationPanel() : CreateMPBannerNotificationPanel());
  panel->Init(*invitation);
  const auto clicks = panel->CreateClickListener();
  const Seconds time(TimeOut(*invitation));
  co_await Until([this, time, clicks = &*clicks] { return !clicks->IsEmpty() || !time.KeepWaiting() || IsOver(); });
  // The listener is asked again, so a click still counts if the time ran out before the same
  // check.
  if (!clicks->IsEmpty() && clicks->Pop()->name == "ButtonOpenInvite") result = Result::OpenInvite;
  co_await panel->ClosePanel();
}
