/*
 * Keeps the players, the selection and the invitations by player, and builds rows from them on
 * demand. Show replaces the players, then the grid calls FillRow for the indexes it needs. Because
 * a row may not exist when something changes, each change goes into the list's own state first and
 * then to the rows that exist; FillRow applies the same state to rows made later. Clicks return
 * through OnRowClick, which translates them into events about players.
 */
#include "social/friends/FriendList.h"

#include "ui/widgets/ScrollGridView.h"

FriendList::FriendList() = default;

void FriendList::Created() {
  rows->Init([this](GameObject* row, int index) { FillRow(*PartOf<FriendEntry>(row), players[index]); }, nullptr);
  FriendsLogic::onTiesChanged->Add(this, &FriendList::UpdateAddButtons);  // A player can be blocked in the profile.
}

void FriendList::Show(FriendsLogic::Friends shown, FriendEntry::Mode rowMode, From from) {
  // Must be read before the grids are destroyed, as the position belongs to the old rows.
  const auto top = rows->TopOfView();
  rows->DestroyAllGrids();
  // The players and the mode have to be in place before rows->Show, because FillRow reads both.
  const FriendsLogic::Friends before = std::exchange(players, std::move(shown));
  mode = rowMode;
  selected.clear();
  rows->Show(int(players.size()));
  const bool isAtTop = top.index == 0 && top.hidden < 1;  // at the top, new players should be visible
  if (from == From::SamePlayer && !isAtTop) ScrollBack(before, top.index, top.hidden);
}
// Scrolls to the player who was at the top, or to the next one still listed.
void FriendList::ScrollBack(const FriendsLogic::Friends& before, int topIndex, float hidden) {
  // If A, B, C become A, C while B was at the top (index 1), B isn't found and C is, so the view
  // goes to new index 1 with nothing hidden. Had B stayed, its hidden part would be restored too.
  // If nobody from there on is left, no scrolling happens.
  for (int index = topIndex; index < int(before.size()); ++index) {
    const auto found = std::ranges::find(players, before[index]->userId, &FriendData::userId);
    if (found == players.end()) continue;
    return rows->ScrollTo({int(found - players.begin()), index == topIndex ? hidden : 0});
  }
}

void FriendList::FillRow(FriendEntry& row, const std::shared_ptr<FriendData>& player) {
  row.Init(mode, player);
  row.activeButtonsParent->SetActive(showsButtons);
  // Has to follow Init, which resets the row to not invited.
  row.ShowAddButton(invitedUserIds.contains(player->userId));
  if (FriendsLogic::FindByUserId(player->userId, selected)) row.SelectForEdit(true);

  row.OnProfileSelect.Add(this, &FriendList::OnRowClick);
  row.unBlockButton->onClick.Add(this, &FriendList::OnRowClick);
  row.OnPlaySelect.Add(this, [this](const std::string& userId) { onPlay.Raise(userId); });
}

void FriendList::OnRowClick(GameObject* clicked) {
  const FriendEntry* row = FriendEntry::Of(clicked);
  // A copy of the pointer keeps the player alive even if a listener rebuilds the list and the row
  // goes away.
  const std::shared_ptr<FriendData> player = row->friendData;
  const Button* button = clicked->Find<Button>();
  if (button == row->playerProfileButton) {
    onProfile.Raise(player);
  } else if (button == row->approveButton) {
    onApprove.Raise(player);
  } else if (button == row->declineButton) {
    onDecline.Raise(player);
  } else if (button == row->unBlockButton) {
    onUnblock.Raise(player);
  } else {
    // The add button raises the event with the row itself, so it ends up here. The id is stored
    // before onAdd, so that a listener can already take the invitation back.
    invitedUserIds.insert(player->userId);
    onAdd.Raise(player);
  }
}

void FriendList::ToggleSelection(const std::shared_ptr<FriendData>& player) {
  const bool wasSelected = FriendsLogic::RemoveByUserId(player->userId, selected);
  if (!wasSelected) selected.push_back(player);
  // A player out of view may have no row. The selection still changes, and FillRow shows it later.
  if (FriendEntry* row = FindRow(player->userId)) row->SelectForEdit(!wasSelected);
}

void FriendList::TakeBackInvitation(const std::string& userId) {
  invitedUserIds.erase(userId);
  UpdateAddButtons();
}

void FriendList::UpdateAddButtons() {
  for (auto* row : gameObject->FindAllInChildren<FriendEntry>()) {
    row->ShowAddButton(invitedUserIds.contains(row->friendData->userId));
  }
}

FriendEntry* FriendList::FindRow(const std::string& userId) const {
  const auto found = std::ranges::find(players, userId, &FriendData::userId);
  // For a player who isn't listed the index is players.size(), one past the last row.
  GameObject* row = rows->GetGridGameObject(int(found - players.begin()));
  return row ? row->Find<FriendEntry>() : nullptr;
}
