#pragma once
#include "social/friends/PlayerSearchPanel.h"

// The blocked players, and the field by which another one is blocked.
class FriendsBlockedPanel final : public PlayerSearchPanel {
 public:
  void CreateEntries(const FriendsLogic::Friends& players) {
    ShowPlayers(players, FriendEntry::Mode::Blocked, FriendList::From::SamePlayer);
  }
  void ShowNoPlayersMessage(bool isShown) { noPlayerFoundLabel->SetActive(isShown); }

  Part<Button> infoButton{this, "infoButton"};

 private:
  Part<GameObject> noPlayerFoundLabel{this, "noPlayerFoundLabel"};
};

// Asks whether this player is to be blocked.
class ConfirmBlockPanel final : public BasePanel {
 public:
  void Init(const std::shared_ptr<FriendData>& player) { friendEntry->Init(FriendEntry::Mode::Friend, player); }

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> confirmButton{this, "confirmButton"};

 private:
  Part<FriendEntry> friendEntry{this, "friendEntry"};
};

Ref<FriendsBlockedPanel> CreateFriendsBlockedPanel();
Ref<ConfirmBlockPanel> CreateConfirmBlockPanel();
