/*
 * Declares the search panel for gifts. Init must run before results are shown, because it sets
 * giftingMode, by which they are filtered.
 */
#pragma once
#include "social/friends/PlayerSearchPanel.h"

// The players who can be chosen for a gift.
class FindPlayerPanel final : public PlayerSearchPanel {
 public:
  // In characters as CharacterCount counts them. The button and FindPlayerCommand::Search share
  // this limit, so they agree.
  static constexpr std::size_t shortestQuery = 3;
  enum class CountLine { Hidden, Shown };

  void Init(bool friendMode, bool forGifting);
  void ShowSearchResults(FriendsLogic::Friends players, CountLine countLine);
  void ClearSearchResults();  // as before the first search

  Part<Button> searchCancelButton{this, "searchCancelButton"};

 private:
  void UpdateSearchButton() { searchButton->SetEnabled(CharacterCount(Query()) >= shortestQuery); }

  Part<Label> searchLabel{this, "searchLabel"};
  Part<GameObject> searchHint{this, "searchHint"};
  bool giftingMode = false;
};

Ref<FindPlayerPanel> CreateFindPlayerPanel();
