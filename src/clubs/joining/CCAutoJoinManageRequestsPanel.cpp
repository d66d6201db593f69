/*
 * Builds the rows for pending invitations and requests, and keeps headers and the notice for an
 * empty list in step with them. Clubs and players have separate row lists, and each list holds
 * both invitations and requests, told apart by grid and by the mode or kind given to the row.
 * Filling the panel clears the old rows first, then adds both groups and ends in Refresh, as does
 * removing a single row. Refresh raises OnEntriesRefreshed, upon which the owner of the panel
 * should ask for a new click listener, as the old one knows only the old rows.
 */
#include "clubs/joining/CCAutoJoinManageRequestsPanel.h"

#include "clubs/CCLogic.h"
#include "core/strings/StringTable.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCCAutoJoinManageRequestsPanel, CCAutoJoinManageRequestsPanel, "CountryClubs/CCAutoJoinManageRequestsPanel",
      BaseWidth)

void CCAutoJoinManageRequestsPanel::InitPanel() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  nonMemberTitleLabel->SetText(StringTable::GetFormattedString("CC_AutoJoin.WelcomeMember", player.username));
  // The club's name is only set for members; others see the other header, chosen by SetClubView.
  if (CCLogic::IsInClub()) ownerTitleLabel->SetText(player.countryClub);
  ClearRows();
}

// Switches between two complete sets of header and lists, of which exactly one is active. It
// doesn't touch the rows.
void CCAutoJoinManageRequestsPanel::SetClubView(bool isMember) {
  ownerHeaderParent->SetActive(isMember);
  ownerInvitationsParent->SetActive(isMember);
  nonMemberHeaderParent->SetActive(!isMember);
  nonMemberInvitationsParent->SetActive(!isMember);
}

// ---- Rows
void CCAutoJoinManageRequestsPanel::PopulateOwnerEntries(const FriendsLogic::Friends& invited,
                                                         const FriendsLogic::Friends& requests) {
  // Without this, a reload would add its rows below those of the last one.
  ClearRows();
  Add(ownerInviationsGrid, invited, FriendEntry::Mode::CCInvitation);
  Add(ownerRequestsGrid, requests, FriendEntry::Mode::Request);
  Refresh();
}
void CCAutoJoinManageRequestsPanel::PopluateNonMemberEntries(const PendingClubs& invitations,
                                                             const PendingClubs& requests) {
  ClearRows();
  Add(nonMemberInvitationsGrid, invitations, CC_ClubInvitationEntry::Kind::Invitation);
  Add(nonMemberRequestsGrid, requests, CC_ClubInvitationEntry::Kind::Request);
  Refresh();
}

void CCAutoJoinManageRequestsPanel::Add(const Part<GameObject>& grid, const FriendsLogic::Friends& players,
                                        FriendEntry::Mode mode) {
  for (const auto& player : players) {
    friendDataEntries.push_back(Instantiate(clubRequestEntryPrefab, grid));
    friendDataEntries.back()->Init(mode, player);
  }
}
void CCAutoJoinManageRequestsPanel::Add(const Part<GameObject>& grid, const PendingClubs& clubs,
                                        CC_ClubInvitationEntry::Kind kind) {
  for (const auto& [inviteId, club] : clubs) {
    inviteEntries.push_back(Instantiate(clubInvitationEntryPrefab, grid));
    inviteEntries.back()->Init(inviteId, club, kind);
  }
}

// Clears the rows of both views. It doesn't call Refresh, so headers and listeners are out of date
// until the caller has added the new rows and refreshed.
void CCAutoJoinManageRequestsPanel::ClearRows() {
  for (const auto& entry : inviteEntries) entry->gameObject->DestroyNow();
  for (const auto& entry : friendDataEntries) entry->gameObject->DestroyNow();
  inviteEntries.clear();
  friendDataEntries.clear();
}

void CCAutoJoinManageRequestsPanel::RemoveEntry(CC_ClubInvitationEntry* entry) {
  // An answer takes time, and the list may have been filled again meanwhile. The erase count is
  // then 0, and the row must not be destroyed a second time.
  if (!std::erase(inviteEntries, entry)) return;  // The list has been reloaded since.
  entry->gameObject->DestroyNow();
  Refresh();
}
void CCAutoJoinManageRequestsPanel::RemoveEntry(FriendEntry* entry) {
  if (!std::erase(friendDataEntries, entry)) return;
  entry->gameObject->DestroyNow();
  Refresh();
}

// Has to run after every change to the rows. Headers follow the children of their own grid, so a
// removed row must have left the grid by now.
void CCAutoJoinManageRequestsPanel::Refresh() {
  const auto showHeader = [](const Part<GameObject>& header, const Part<GameObject>& grid) {
    header->SetActive(!grid->Children().empty());
  };
  showHeader(ownerInvitationsHeader, ownerInviationsGrid);
  showHeader(ownerRequestsHeader, ownerRequestsGrid);
  showHeader(nonMemberInvitesHeader, nonMemberInvitationsGrid);
  showHeader(nonMemberRequestsHeader, nonMemberRequestsGrid);

  // For members this counts invited players and requests together, so one open invitation is
  // enough to hide the notice.
  const bool isEmpty = CCLogic::IsInClub() ? friendDataEntries.empty() : inviteEntries.empty();
  noRequestsParent->SetActive(isEmpty);
  noRequestsLabel->SetText(StringTable::GetString(CCLogic::IsInClub()
                                                      ? "CC_AutoJoin.Body.Owners.NoFriendRequests"
                                                      : "CC_AutoJoin.Body.NonMembers.NoFriendRequests"));
  if (!isEmpty) {
    EventLogic::LogEvent("NoMessages", "CountryClubs", "ClubRequests", "CCAutoJoinManageRequestsPanel", {},
                         CCLogic::GetEventClubData());
  }
  // Comes last, so that listeners find the rows and headers in their final state.
  OnEntriesRefreshed.Raise();
}

Ref<ClickListener> CCAutoJoinManageRequestsPanel::CreateClickListener() const {
  // Starts without buttons, as all buttons that matter here belong to rows. With no rows, the
  // listener has nothing attached.
  auto clicks = New<ClickListener>();
  for (const auto& entry : inviteEntries) {
    for (Button* button : {&*entry->joinButton, &*entry->denyButton, &*entry->cancelRequestButton}) {
      clicks->Attach(button);
    }
  }
  for (const auto& entry : friendDataEntries) {
    for (Button* button : {&*entry->approveButton, &*entry->declineButton, &*entry->ccCancelInvitationButton}) {
      clicks->Attach(button);
    }
  }
  return clicks;
}
