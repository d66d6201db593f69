#include "social/invitations/InviteFriendsCommand.h"

#include "menu/header/HeaderCommand.h"
#include "social/invitations/InviteFriendsPanel.h"
#include "ui/ClickListener.h"

Routine InviteFriendsCommand::RunInternal() {
  inviteFriendsPanel = Own(CreateInviteFriendsPanel());
  CreateHandle();
  inviteFriendsPanel->Hide(true);  // It has nothing to show until the friends are there.
  co_await Call(FriendsLoaderCommand::Create(this, dataType));
  inviteFriendsPanel->Hide(false);
  inviteFriendsPanel->InitPanel(dataType, maxCount);
  inviteFriendsPanel->friendList->onProfile.Add(this, &InviteFriendsCommand::OnFriendPressed);

  const auto clicks = ListenTo(inviteFriendsPanel->navPanel->buttonSendInvite);
  for (;;) {
    co_await clicks;
    clicks->PopAll();
    OnInvitePressed.Raise();
  }
}

void InviteFriendsCommand::CreateHandle() {
  ApplicationEventManager::onDeviceBack->Add(this, &InviteFriendsCommand::OnDeviceBack);
  navHandle = HeaderCommand::TemplateProfileLevelTier();
  navHandle->Init("Generic.Friends", HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->forceFullAnimation = true;
  navHandle->onBackButton.Add(this, [this] { Exit(); });
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
}

void InviteFriendsCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}

void InviteFriendsCommand::OnFriendPressed(const std::shared_ptr<FriendData>& player) {
  inviteFriendsPanel->friendList->ToggleSelection(player);
  selectedFriends = inviteFriendsPanel->friendList->Selected();
  inviteFriendsPanel->navPanel->UpdateCount(int(selectedFriends.size()));
  OnPlayerSelect.Raise(player->userId);
}

ApplicationEventManager::DeviceKeyEvent InviteFriendsCommand::OnDeviceBack() {
  using enum ApplicationEventManager::DeviceKeyEvent;
  if (IsInputLocked() || !IsRunning()) return Unhandled;
  Exit();
  return Handled;
}
