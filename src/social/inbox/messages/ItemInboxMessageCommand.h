#pragma once
#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"
#include "social/inbox/InboxEntry.h"

// The base of the commands that show one message of the inbox. It acts on the message that was selected when it was
// made, and ends only when what the player asked for has happened.
class ItemInboxMessageCommand : public BaseCommand {
 public:
  enum class CommandResult { None, DeepLink, Claimed, Deleted };

  CommandResult result = CommandResult::None;
  DeepLinkPtr deepLinkTo;

 protected:
  template <class T>
  static Ref<T> CreateFor(BaseCommand* parent, InboxEntry* inbox) {
    auto command = CreateAs<T>(parent);
    command->inboxEntry = inbox;
    if (const InboxMessageEntry* row = inbox->SelectedMessage()) command->message = row->GetMessage();
    return command;
  }

  template <class View>
  Ref<View> CreateEntry() {
    return Own(inboxEntry->CreateEntry<View>());
  }

  // Both answer whether the server has done it.
  RoutineOf<bool> Claim();
  RoutineOf<bool> Delete();
  void EndWith(const DeepLinkPtr& link);

  InboxMessage message;

 private:
  Weak<InboxEntry> inboxEntry;
};
