/*
 * Shows a message with a single button and finishes once that button's request succeeds. A notice
 * is deleted, and anything else is claimed. After a failure the message stays open for another
 * try.
 */
#include "social/inbox/messages/ItemInboxDefaultCommand.h"

#include "social/inbox/messages/ItemInboxDefaultEntry.h"
#include "ui/ClickListener.h"

Ref<ItemInboxDefaultCommand> ItemInboxDefaultCommand::Create(BaseCommand* parent, InboxEntry* inbox,
                                                             const ItemInboxServerGameEntity& entity) {
  const auto command = CreateFor<ItemInboxDefaultCommand>(parent, inbox);
  command->gameEntity = entity;
  return command;
}

Routine ItemInboxDefaultCommand::RunInternal() {
  const auto entry = CreateEntry<ItemInboxDefaultEntry>();
  // The prizes are empty unless SetShowdownPrizes was called before the command runs.
  entry->Init(message.Title(), gameEntity, showdownPrizes);
  const bool isNotice = ItemInboxLogic::IsNotice(gameEntity);
  const auto clicks = entry->CreateClickListener();
  do {
    // Clicks made while a request was under way are dropped, so each new try needs a new click.
    clicks->PopAll();
    co_await clicks;
  } while (!co_await (isNotice ? Delete() : Claim()));
  result = isNotice ? CommandResult::Deleted : CommandResult::Claimed;
}
