#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The editor for the message in the club's home.
class CCHomeToolsInputClubMessagePanel final : public BasePanel {
 public:
  void Init(const std::string& clubMessage);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, saveButton); }

  Part<Button> saveButton{this, "saveButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<TextInput> messageInput{this, "messageInput"};
};

Ref<CCHomeToolsInputClubMessagePanel> CreateCCHomeToolsInputClubMessagePanel();
