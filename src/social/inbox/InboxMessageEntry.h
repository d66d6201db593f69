#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"
#include "social/inbox/InboxMessage.h"

// A row of the inbox: a message's title and its age.
class InboxMessageEntry final : public TemplateParts {
 public:
  static std::string AgeText(TimeSpan age);

  void SetMessage(const InboxMessage& message);
  const InboxMessage& GetMessage() const { return inboxMessage; }
  void SetSelected(bool isSelected) { toggle->Set(isSelected); }

 private:
  void Update() override;

  Part<Sprite> icon{this, "icon"};
  Part<Label> labelTitle{this, "labelTitle"};
  Part<Label> labelTimeReceived{this, "labelTimeReceived"};
  Part<Toggle> toggle{this, "toggle"};

  InboxMessage inboxMessage;
  std::optional<int> minutesShown;  // of its age
};
