#pragma once
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "social/invitations/InviteEntry.h"
#include "ui/BasePanel.h"

// The invitations side by side, a card for each offered game, and the switch that hides the player from friends.
class InvitePanel final : public BasePanel {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;  // for the cards that are there now

  void AddInviteEntry(const std::shared_ptr<Invitation>& invitation);  // unless it has its card
  bool RemoveInviteEntry(const std::string& actorSessionId);           // answers whether there was one
  int GetInviteCount() const { return int(inviteEntries.size()); }
  bool IsShowingConfirmationPage() const;
  void Refresh();  // All cards show their fronts.
  void ShowAvailability();
  void TellThatGameIsGone(const Invitation& invitation);  // until there is another card

  Event<void(bool isVisible)> OnVisibleStatusChange;
  Event<void()> OnInviteExpired;  // Its card has gone.

  Part<Button> backButton{this, "backButton"};
  Part<Toggle> visibleToFriendsToggle{this, "visibleToFriendsToggle"};

 private:
  void OnEntryExpired(InviteEntry* card);

  Part<InviteEntry> inviteEntryTemplate{this, "inviteEntryTemplate"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<Grid> inviteGrid{this, "inviteGrid"};
  Part<GameObject> noInvitesParent{this, "noInvitesParent"};
  Part<Label> noInvitesLabel{this, "noInvitesLabel"}, goneLabel{this, "goneLabel"};

  std::vector<Ref<InviteEntry>> inviteEntries;
};

Ref<InvitePanel> CreateInvitePanel();
