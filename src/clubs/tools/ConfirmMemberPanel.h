/*
 * Declares the confirmation panel shared by ownership transfers and member removals, with one
 * factory for each.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

struct CountryClubMemberData;

// Asks the player to confirm the chosen member.
class ConfirmMemberPanel final : public BasePanel {
 public:
  void Init(const CountryClubMemberData& member);
  // Static and given a Ref by value, so that the routine itself holds the panel while it waits for
  // a click.
  static RoutineOf<bool> Ask(Ref<ConfirmMemberPanel> panel);  // closes the panel afterwards

 private:
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<TextureWidget> playerTexture{this, "playerTexture"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> confirmButton{this, "confirmButton"};
};

Ref<ConfirmMemberPanel> CreateCC_ConfirmOwnershipTransferPanel();
Ref<ConfirmMemberPanel> CreateCC_ConfirmRemoveMemberPanel();
