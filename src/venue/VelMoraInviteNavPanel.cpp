/*
 * Shows the invitation counts and decides whether the send button can be pressed.
 */
#include "venue/VelMoraInviteNavPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

PANEL(CreateVelMoraInviteNavPanel, VelMoraInviteNavPanel, "ProomNavPanel", BaseWidth)

void VelMoraInviteNavPanel::SetMaxCount(int count) {
  most = count;
  maxCount->SetText(StringTable::GetFormattedString("quon.playersmax", ToText(count)));
}

void VelMoraInviteNavPanel::UpdateCount(int count) {
  countLabel->SetText(StringTable::GetFormattedString("Friends.()FriendsSelected", ToText(count)));
  // Call SetMaxCount first, as it doesn't recheck the button. With a maximum of 4, counts 1 to 4
  // enable it.
  buttonSendInvite->SetEnabled(count >= 1 && count <= most);
}
