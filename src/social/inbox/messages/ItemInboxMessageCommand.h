#pragma once
#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"
#include "social/inbox/InboxEntry.h"

// Base of the commands that show one inbox message, the one selected at their creation. They end only after the
// player's action has succeeded.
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

  // Both return whether the server has done it.
  RoutineOf<bool> Claim();
  RoutineOf<bool> Delete();
  void EndWith(const DeepLinkPtr& link);

  InboxMessage message;

 private:
  Weak<InboxEntry> inboxEntry;
};
