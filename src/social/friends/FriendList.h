#pragma once
#include <set>

#include "social/FriendsLogic.h"
#include "social/friends/FriendEntry.h"

class ScrollGridView;

// A scrolling list of any number of players: the template "Friends/FriendList". Rows exist only near the visible part,
// so the interface uses players instead of rows.
//   list->onProfile.Add(this, &InviteFriendsCommand::OnFriendPressed);
//   list->Show(FriendsLogic::GetOnlineFriends(), FriendEntry::Mode::Friend, FriendList::From::SamePlayer);
class FriendList final : public TemplateParts {
 public:
  FriendList();

  using PlayerEvent = Event<void(const std::shared_ptr<FriendData>&)>;

  enum class From { Top, SamePlayer };  // SamePlayer: keeps the scroll position of a refreshed list
  void Show(FriendsLogic::Friends shown, FriendEntry::Mode rowMode, From from = From::Top);  // with nobody selected
  const FriendsLogic::Friends& Players() const { return players; }

  void ToggleSelection(const std::shared_ptr<FriendData>& player);
  const FriendsLogic::Friends& Selected() const { return selected; }  // in the order of selecting
  void TakeBackInvitation(const std::string& userId);                 // The row has its add button again.

  bool showsButtons = true;  // Otherwise a row can only be pressed as a whole.

  PlayerEvent onProfile;  // the row as a whole
  PlayerEvent onAdd, onApprove, onDecline, onUnblock;
  Event<void(const std::string& userId)> onPlay;

 private:
  void Created() override;
  void ScrollBack(const FriendsLogic::Friends& before, int topIndex, float hidden);
  void FillRow(FriendEntry& row, const std::shared_ptr<FriendData>& player);
  void OnRowClick(GameObject* clicked);
  void UpdateAddButtons();
  FriendEntry* FindRow(const std::string& userId) const;

  Part<ScrollGridView> rows{this, "rows"};
  Part<FriendEntry> itemPrefab{this, "itemPrefab"};

  FriendEntry::Mode mode = FriendEntry::Mode::Friend;
  FriendsLogic::Friends players, selected;
  std::set<std::string> invitedUserIds;
};
