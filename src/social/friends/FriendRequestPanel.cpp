/*
 * Rebuilds the whole panel from the session's pending friends on each Refresh, so it can be called
 * after any change.
 */
#include "social/friends/FriendRequestPanel.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "net/transport/ClientSession.h"

PANEL(CreateFriendRequestPanel, FriendRequestPanel, "Friends/FriendsRequestsPanel", BaseWidth)

void FriendRequestPanel::Refresh() {
  using StringTable::GetExpandedString;
  const auto requests = FriendsLogic::SortedByUsername(ClientSession::Instance().pendingFriends);
  // Only exactly one request takes the singular; zero uses the plural text.
  requestLabel->SetText(ToText(int(requests.size())) + " " +
                        (requests.size() == 1 ? ZuzuStrings::FriendsNewRequest() : ZuzuStrings::FriendsNewRequests()));
  useFindFriendsLabel->SetText(
      Format(GetExpandedString("Friends.Request.UseFindFriends"), {GetExpandedString("Friends.Tab.Find")}));
  noRequests->SetActive(requests.empty());
  // Keeps the scroll position, since a refresh often follows an answer given further down.
  requestList->Show(requests, FriendEntry::Mode::Request, FriendList::From::SamePlayer);
}
