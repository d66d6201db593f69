/*
 * Puts up the view of an empty inbox, a bare template with nothing to fill in.
 */
#pragma once
#include "social/inbox/messages/ItemInboxMessageCommand.h"

class ItemInboxEmptyEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/EmptyEntry";
};

// Shows that there are no messages, until destroyed.
class ItemInboxEmptyCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxEmptyCommand> Create(BaseCommand* parent, InboxEntry* inbox) {
    return CreateFor<ItemInboxEmptyCommand>(parent, inbox);
  }

 private:
  // Overrides OnRun instead of RunInternal: there is no click to wait for and no result to set.
  void OnRun() override { CreateEntry<ItemInboxEmptyEntry>(); }
};
