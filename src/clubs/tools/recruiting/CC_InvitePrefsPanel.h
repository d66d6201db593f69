/*
 * Declares a panel that holds the join setting and message while the player edits them. It sends
 * nothing itself: the owner calls Init, waits on the click listener, then reads both values back.
 */
#pragma once
#include "clubs/ClubEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Edits who may join a club, and its recruitment message.
class CC_InvitePrefsPanel final : public BasePanel {
 public:
  void Init(CountryClubLookingForMembers setting, const std::string& message);
  CountryClubLookingForMembers GetInvitePref() const;
  std::string Message() const;  // the suggested text if the field is empty
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, saveButton); }

  // Public because the owner compares the clicked object with it to tell saving from closing.
  Part<Button> saveButton{this, "saveButton"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  Part<Toggle> automaticToggle{this, "automaticToggle"};
  Part<Toggle> approvalToggle{this, "approvalToggle"};
  Part<Toggle> noEntryToggle{this, "noEntryToggle"};
  Part<TextInput> messageInput{this, "messageInput"};
};

Ref<CC_InvitePrefsPanel> CreateCC_InvitePrefsPanel();
