#pragma once
#include "engine/ui/controls/TextInput.h"
#include "social/friends/FriendList.h"
#include "ui/BasePanel.h"

// Base of the panels that search players: a name field with its button, and the players found with their number.
class PlayerSearchPanel : public BasePanel {
 public:
  const std::string& Query() const { return searchInput->Value(); }

  Event<void()> onSearch;  // by the button or by Return
  Part<TextInput> searchInput{this, "searchInput"};
  Part<Button> searchButton{this, "searchButton"};
  Part<FriendList> playerList{this, "playerList"};

 protected:
  void Created() override;
  void ShowPlayers(const FriendsLogic::Friends& players, FriendEntry::Mode mode,
                   FriendList::From from = FriendList::From::Top);

  Part<Label> resultsTitleLabel{this, "resultsTitleLabel"};
  Part<Label> searchCountLabel{this, "searchCountLabel"};
  Part<GameObject> noResults{this, "noResults"};
};
