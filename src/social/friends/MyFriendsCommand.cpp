#include "social/friends/MyFriendsCommand.h"

#include "social/FriendsLoaderCommand.h"
#include "social/friends/MyFriendsPanel.h"
#include "state/session/PushedEvents.h"

Routine MyFriendsCommand::Open() {
  myFriendsPanel = OwnPage(CreateMyFriendsPanel());
  SessionLogic::onFriendEvent->Add(this, [this](const BuddyItem& news) {
    if (news.type == BuddyItem::Type::None) StartRoutine(Reload(/*showsProgress=*/false));
  });
  co_await Reload();
  for (FriendList* list : {&*myFriendsPanel->onlineList, &*myFriendsPanel->offlineList}) {
    list->onProfile.Add(this, [this](const auto& player) { StartRoutine(VisitProfile(player->userId)); });
    list->onPlay.Add(this, [this](const std::string& userId) { OnPlaySelect.Raise(userId); });
  }
  myFriendsPanel->editFriendsButton->onClick.Add(
      this, [this](GameObject*) { friendsCommand->RunCommand(FriendsCommand::NavState::EditPlayers); });
}

// When the load fails, the page shows the friends that the session knows.
Routine MyFriendsCommand::Reload(bool showsProgress) {
  const auto loader = FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::Friends);
  loader->showProgress = showsProgress;
  co_await Call(loader);
  myFriendsPanel->Refresh();
}

// The friendship can end in the profile, so the list is reloaded.
Routine MyFriendsCommand::VisitProfile(std::string userId) {
  if (co_await ShowProfile(userId)) co_await Reload();
}
