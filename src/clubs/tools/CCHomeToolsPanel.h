/*
 * Declares a panel of club action buttons, which are public so that a caller can compare a clicked
 * object with them, while ownerToolsParent stays private to the panel.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Buttons for the actions that a member's title allows.
class CCHomeToolsPanel final : public BasePanel {
 public:
  void SetPanelElements(bool isOwner);
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> inviteFriendsButton{this, "inviteFriendsButton"};
  Part<Button> transferOwnershipButton{this, "transferOwnershipButton"};
  Part<Button> closeClubButton{this, "closeClubButton"};
  Part<Button> leaveClubButton{this, "leaveClubButton"};
  Part<Button> recruitingPrefsButton{this, "recruitingPrefsButton"};
  Part<Button> ranksButton{this, "ranksButton"};
  Part<Button> updateAppearanceButton{this, "updateAppearanceButton"};
  Part<Button> clubMessageButton{this, "clubMessageButton"};

 private:
  Part<GameObject> ownerToolsParent{this, "ownerToolsParent"};
};

Ref<CCHomeToolsPanel> CreateCCHomeToolsPanel();
