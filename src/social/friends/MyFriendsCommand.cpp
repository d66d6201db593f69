#include "social/friends/MyFriendsCommand.h"

#include "social/FriendsLoaderCommand.h"
#include "social/friends/MyFriendsPanel.h"

Routine MyFriendsCommand::Open() {
  myFriendsPanel = OwnPage(CreateMyFriendsPanel());
  co_await Reload();
  for (FriendList* list : {&*myFriendsPanel->onlineList, &*myFriendsPanel->offlineList}) {
    list->onProfile.Add(this, [this](const auto& player) { StartRoutine(VisitProfile(player->userId)); });
    list->onPlay.Add(this, [this](const std::string& userId) { OnPlaySelect.Raise(userId); });
  }
  myFriendsPanel->editFriendsButton->onClick.Add(
      this, [this](GameObject*) { friendsCommand->RunCommand(FriendsCommand::NavState::EditPlayers); });
}

// When the load fails, the page shows the friends that the session knows.
Routine MyFriendsCommand::Reload() {
  co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::Friends));
  myFriendsPanel->Refresh();
}

// The friendship may end there.
Routine MyFriendsCommand::VisitProfile(std::string userId) {
  if (co_await ShowProfile(userId)) co_await Reload();
}
