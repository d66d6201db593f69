/*
 * Opens a player's profile over a page and restores the page afterwards, allowing one profile at a
 * time.
 */
#include "social/friends/FriendsPageCommand.h"

#include "menu/header/HeaderCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "social/FriendData.h"
#include "social/friends/FriendsHomePanel.h"
#include "ui/Covered.h"

Covered FriendsPageCommand::CoverScreen() const { return Covered{pagePanel, friendsCommand->friendsHomePanel}; }

void FriendsPageCommand::OnProfile(const std::shared_ptr<FriendData>& player) {
  StartRoutine(ShowProfile(player->userId));
}

RoutineOf<bool> FriendsPageCommand::ShowProfile(std::string userId, Header header) {
  // Sets the flag and tests its old value in one step, so a second click during the visit ends
  // here.
  if (std::exchange(isProfileOpen, true)) co_return false;
  if (header == Header::Suspended) suspendedHeader = HeaderCommand::Instance();
  SuspendMany({suspendedHeader});
  const Covered below = CoverScreen();

  const auto profile = ShowProfileCommand::Create(this, userId);
  profile->allowAutoEquip = true;
  co_await Call(profile);

  isProfileOpen = false;
  // Clearing the field keeps Destroyed from resuming the header a second time.
  ResumeMany({std::exchange(suspendedHeader, nullptr)});
  co_return true;
}
