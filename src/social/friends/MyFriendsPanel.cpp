#include "social/friends/MyFriendsPanel.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"

PANEL(CreateMyFriendsPanel, MyFriendsPanel, "Friends/MyFriendsPanel", BaseWidth)

void MyFriendsPanel::Refresh() {
  using StringTable::GetString;
  const auto online = FriendsLogic::GetOnlineFriends();
  auto offline = FriendsLogic::GetFriendsSortedByUsername();
  std::erase_if(offline, [](const auto& one) { return one->isOnline; });

  const std::string onlineWord = online.size() == 1 ? ZuzuStrings::FriendsFriend() : ZuzuStrings::FriendsFriends();
  onlineFriendAmountLabel->SetText(Format(GetString("FriendsOnline"), {int(online.size()), onlineWord}));
  const std::string offlineWord = GetString(offline.size() == 1 ? "FriendsFriend" : "Generic.Friends");
  offlineFriendAmountLabel->SetText(ToText(int(offline.size())) + " " + std::string(Trim(offlineWord)));

  nobodyOnline->SetActive(online.empty());
  offlineSection->SetActive(!offline.empty());
  onlineList->Show(online, FriendEntry::Mode::Friend, FriendList::From::SamePlayer);
  offlineList->Show(offline, FriendEntry::Mode::Friend, FriendList::From::SamePlayer);
}
