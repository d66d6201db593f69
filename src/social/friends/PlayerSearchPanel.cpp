#include "social/friends/PlayerSearchPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"

void PlayerSearchPanel::Created() {
  searchInput->onSubmit.Add(this, [this](TextInput*) { onSearch.Raise(); });
  searchButton->onClick.Add(this, [this](GameObject*) { onSearch.Raise(); });
}

void PlayerSearchPanel::ShowPlayers(const FriendsLogic::Friends& players, FriendEntry::Mode mode,
                                    FriendList::From from) {
  searchCountLabel->SetText(Format(StringTable::GetExpandedString("Friends.Search()Results"), {int(players.size())}));
  noResults->SetActive(players.empty());
  playerList->Show(players, mode, from);
}
