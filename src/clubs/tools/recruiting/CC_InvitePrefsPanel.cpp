/*
 * Turns a club's join setting into three toggles and back, and edits its recruitment message. Init
 * fills the controls, and the getters read them at the time of the call, so the controls are the
 * single store of unsaved changes.
 */
#include "clubs/tools/recruiting/CC_InvitePrefsPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateCC_InvitePrefsPanel, CC_InvitePrefsPanel, "CC_RecruitMembersPanel", BaseWidth)

void CC_InvitePrefsPanel::Init(CountryClubLookingForMembers setting, const std::string& message) {
  using enum CountryClubLookingForMembers;
  const auto& chosen = setting == None ? noEntryToggle : setting == AutoJoinDisabled ? approvalToggle : automaticToggle;
  chosen->Set(true);
  messageInput->SetPlaceholder(StringTable::GetExpandedString("CC_OwnerTools.RecruitmentMessageDefault"));
  messageInput->SetValue(message);
}

CountryClubLookingForMembers CC_InvitePrefsPanel::GetInvitePref() const {
  // None is also the answer if no toggle is on, so noEntryToggle needn't be read.
  if (automaticToggle->Value()) return CountryClubLookingForMembers::AutoJoinEnabled;
  if (approvalToggle->Value()) return CountryClubLookingForMembers::AutoJoinDisabled;
  return CountryClubLookingForMembers::None;
}

std::string CC_InvitePrefsPanel::Message() const {
  return messageInput->Value().empty() ? messageInput->Placeholder() : messageInput->Value();
}
