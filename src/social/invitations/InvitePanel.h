#pragma once
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "social/invitations/InviteEntry.h"
#include "ui/BasePanel.h"

// The invitations side by side, a card for each offered game, and the switch that hides the player from friends.
class InvitePanel final : public BasePanel {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;  // only for the current cards

  void AddInviteEntry(const std::shared_ptr<Invitation>& invitation);  // does nothing if the invitation has a card
  bool RemoveInviteEntry(const std::string& actorSessionId);           // returns whether there was a card
  int GetInviteCount() const { return int(inviteEntries.size()); }
  bool IsShowingConfirmationPage() const;
  void Refresh();  // turns all cards to the front
  void ShowAvailability();
  void ShowGameUnavailable(const Invitation& invitation);  // shown until a card is added

  Event<void(bool isVisible)> OnVisibleStatusChange;
  Event<void()> OnInviteExpired;  // raised after its card was removed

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
