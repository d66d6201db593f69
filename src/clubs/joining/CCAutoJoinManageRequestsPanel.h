/*
 * Declares a panel with two views, one for club members and one for other players, which share the
 * notice for an empty list. Call InitPanel and SetClubView first, then the populate method that
 * fits the view, once for each reload. The panel only shows rows and reports changes to them;
 * sending the answers is left to its user, who gets the clicks through CreateClickListener and
 * then calls RemoveEntry.
 */
#pragma once
#include "clubs/CountryClubData.h"
#include "clubs/joining/CC_ClubInvitationEntry.h"
#include "social/FriendsLogic.h"
#include "social/friends/FriendEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Pending invitations and requests. Members see those of their club; other players see the clubs that invited them and
// the clubs they have asked to join.
class CCAutoJoinManageRequestsPanel final : public BasePanel {
 public:
  using PendingClubs = std::vector<std::pair<Guid, CountryClubData>>;  // with the invitation's id

  // Also removes all rows, so it has to come before the lists are filled.
  void InitPanel();
  void SetClubView(bool isMember);
  void PopulateOwnerEntries(const FriendsLogic::Friends& invited, const FriendsLogic::Friends& requests);
  void PopluateNonMemberEntries(const PendingClubs& invitations, const PendingClubs& requests);
  // Does nothing if the row is no longer in the list, so it can be called after a slow answer.
  void RemoveEntry(CC_ClubInvitationEntry* entry);
  void RemoveEntry(FriendEntry* entry);
  // Covers the current rows only; get a new one after OnEntriesRefreshed.
  Ref<ClickListener> CreateClickListener() const;

  // Raised after the lists are filled and after a row is removed, but not by InitPanel.
  Event<void()> OnEntriesRefreshed;

 private:
  void Add(const Part<GameObject>& grid, const FriendsLogic::Friends& players, FriendEntry::Mode mode);
  void Add(const Part<GameObject>& grid, const PendingClubs& clubs, CC_ClubInvitationEntry::Kind kind);
  void ClearRows();
  void Refresh();

  Part<Label> ownerTitleLabel{this, "ownerTitleLabel"};
  Part<Label> nonMemberTitleLabel{this, "nonMemberTitleLabel"};
  Part<Label> noRequestsLabel{this, "noRequestsLabel"};
  Part<GameObject> ownerInviationsGrid{this, "ownerInviationsGrid"};
  Part<GameObject> ownerRequestsGrid{this, "ownerRequestsGrid"};
  Part<GameObject> nonMemberInvitationsGrid{this, "nonMemberInvitationsGrid"};
  Part<GameObject> nonMemberRequestsGrid{this, "nonMemberRequestsGrid"};
  Part<GameObject> ownerInvitationsHeader{this, "ownerInvitationsHeader"};
  Part<GameObject> ownerRequestsHeader{this, "ownerRequestsHeader"};
  Part<GameObject> nonMemberInvitesHeader{this, "nonMemberInvitesHeader"};
  Part<GameObject> nonMemberRequestsHeader{this, "nonMemberRequestsHeader"};
  Part<GameObject> ownerHeaderParent{this, "ownerHeaderParent"};
  Part<GameObject> ownerInvitationsParent{this, "ownerInvitationsParent"};
  Part<GameObject> nonMemberHeaderParent{this, "nonMemberHeaderParent"};
  Part<GameObject> nonMemberInvitationsParent{this, "nonMemberInvitationsParent"};
  Part<GameObject> noRequestsParent{this, "noRequestsParent"};
  Part<FriendEntry> clubRequestEntryPrefab{this, "clubRequestEntryPrefab"};
  Part<CC_ClubInvitationEntry> clubInvitationEntryPrefab{this, "clubInvitationEntryPrefab"};

  // Rows of both non-member grids: clubs that invited the player and clubs asked by the player.
  std::vector<Ref<CC_ClubInvitationEntry>> inviteEntries;
  // Rows of both member grids: invited players and players who ask to join.
  std::vector<Ref<FriendEntry>> friendDataEntries;
};

Ref<CCAutoJoinManageRequestsPanel> CreateCCAutoJoinManageRequestsPanel();
