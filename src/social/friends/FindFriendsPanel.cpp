/*
 * Puts a title above the players and shows them as search results, for suggestions and found
 * players alike.
 */
#include "social/friends/FindFriendsPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateFindFriendsPanel, FindFriendsPanel, "Friends/FindFriendsPanel", BaseWidth)

void FindFriendsPanel::Show(const char* titleKey, const FriendsLogic::Friends& players) {
  resultsTitleLabel->SetText(StringTable::GetString(titleKey));
  ShowPlayers(players, FriendEntry::Mode::SearchResult);
}
