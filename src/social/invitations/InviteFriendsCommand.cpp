#include "social/invitations/InviteFriendsCommand.h"

#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "social/FriendsLogic.h"
#include "social/friends/FriendList.h"
#include "social/invitations/InviteFriendsPanel.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Routine InviteFriendsCommand::RunInternal() {
  inviteFriendsPanel = OwnPanel(this, CreateInviteFriendsPanel());
  CreateHandle();
  const bool isForClub = dataType == FriendsLoaderCommand::DataType::NonCCFriends;
  FriendsLogic::Friends friends;
  {
    const Covered untilThereIsSomethingToShow{inviteFriendsPanel};
    const auto loading = co_await Call(FriendsLoaderCommand::Create(this, dataType));
    friends = isForClub ? loading->invitable : FriendsLogic::GetOnlineFriends();
  }
  inviteFriendsPanel->InitPanel(friends, isForClub, maxCount);
  inviteFriendsPanel->friendList->onProfile.Add(this, &InviteFriendsCommand::OnFriendPressed);

  const auto clicks = ListenTo(inviteFriendsPanel->navPanel->buttonSendInvite);
  for (;;) {
    co_await clicks;
    clicks->PopAll();
    OnInvitePressed.Raise();
  }
}

void InviteFriendsCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateProfileLevelTier();
  handle->Init("Generic.Friends", HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, [this] { Exit(); });
  HeaderEntry::Show(this, handle);
}

void InviteFriendsCommand::OnFriendPressed(const std::shared_ptr<FriendData>& player) {
  inviteFriendsPanel->friendList->ToggleSelection(player);
  selectedFriends = inviteFriendsPanel->friendList->Selected();
  inviteFriendsPanel->navPanel->UpdateCount(int(selectedFriends.size()));
  OnPlayerSelect.Raise(player->userId);
}
