#pragma once
#include "social/inbox/messages/ItemInboxMessageCommand.h"

class ItemInboxEmptyEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/EmptyEntry";
};

// Says that there are no messages, for as long as it lives.
class ItemInboxEmptyCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxEmptyCommand> Create(BaseCommand* parent, InboxEntry* inbox) {
    return CreateFor<ItemInboxEmptyCommand>(parent, inbox);
  }

 private:
  void OnRun() override { CreateEntry<ItemInboxEmptyEntry>(); }
};
