#pragma once
#include "social/friends/PlayerSearchPanel.h"

// Shows players suggested by the server, or the results of a search.
class FindFriendsPanel final : public PlayerSearchPanel {
 public:
  void ShowSuggestedFriends(const FriendsLogic::Friends& players) { Show("Friends.Suggested", players); }
  void ShowSearchResults(const FriendsLogic::Friends& players) { Show("Friends.Results", players); }

 private:
  void Show(const char* titleKey, const FriendsLogic::Friends& players);
};

Ref<FindFriendsPanel> CreateFindFriendsPanel();
