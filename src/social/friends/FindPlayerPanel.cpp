/*
 * Adapts the search panel to choosing among friends or among all players, and shows the results.
 * Init sets the mode that later calls rely on, and the search button follows the length of the
 * query.
 */
#include "social/friends/FindPlayerPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateFindPlayerPanel, FindPlayerPanel, "FindPlayerPanel", BaseWidth)

void FindPlayerPanel::Init(bool friendMode, bool forGifting) {
  giftingMode = forGifting;
  searchLabel->SetText(
      StringTable::GetExpandedString(friendMode ? "TopShop.Gifting.SearchFriends" : "Friends.SearchforPlayers"));
  searchHint->SetActive(!friendMode);
  playerList->showsButtons = false;
  UpdateSearchButton();
  searchInput->onChange.Add(this, [this](TextInput*) { UpdateSearchButton(); });
  searchCancelButton->onClick.Add(this, [this](GameObject*) {
    searchInput->SetValue("");
    UpdateSearchButton();
  });
}

void FindPlayerPanel::ShowSearchResults(FriendsLogic::Friends players, CountLine countLine) {
  // The list is the panel's own copy, so leaving out players here doesn't change the caller's
  // list.
  if (giftingMode) std::erase_if(players, [](const auto& player) { return player->tier == Tier::Hack; });
  searchHint->SetActive(false);
  resultsTitleLabel->SetText(
      StringTable::GetString(countLine == CountLine::Shown ? "Friends.Results" : "Friends.Tab.Mine"));
  searchCountLabel->gameObject->SetActive(countLine == CountLine::Shown);
  ShowPlayers(players, FriendEntry::Mode::SearchResult);
}
void FindPlayerPanel::ClearSearchResults() {
  // Showing an empty result clears the list, but it also hides the hint and shows the count. The
  // lines below undo that and must come after it.
  ShowSearchResults({}, CountLine::Shown);
  searchCountLabel->gameObject->SetActive(false);
  noResults->SetActive(false);
  searchHint->SetActive(true);
}
