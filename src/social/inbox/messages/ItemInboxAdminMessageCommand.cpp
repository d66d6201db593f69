#include "social/inbox/messages/ItemInboxAdminMessageCommand.h"

#include "menu/links/DeepLinkFactory.h"
#include "social/inbox/messages/ItemInboxAdminMessageEntry.h"
#include "ui/ClickListener.h"
#include "ui/links/ExternalLinkLogic.h"

Ref<ItemInboxAdminMessageCommand> ItemInboxAdminMessageCommand::Create(BaseCommand* parent, InboxEntry* inbox,
                                                                       const ItemInboxMessageData& data) {
  const auto command = CreateFor<ItemInboxAdminMessageCommand>(parent, inbox);
  command->data = data;
  // Its button would say "Delete", and delete nothing.
  if (command->message.IsGlobalMessage() && data.HasLink()) command->data->isDeletable = false;
  return command;
}

Routine ItemInboxAdminMessageCommand::RunInternal() {
  const auto entry = CreateEntry<ItemInboxAdminMessageEntry>();
  entry->Init(*data);
  const auto clicks = entry->CreateClickListener();
  while (IsRunning()) {
    co_await clicks;
    if (entry->ClickedLinkButton(clicks->Pop())) {
      ExecuteLink();
    } else {
      co_await RunAction();
      clicks->PopAll();
    }
  }
}

Routine ItemInboxAdminMessageCommand::RunAction() {
  const bool shouldDelete = data->isDeletable && !message.IsGlobalMessage();
  if (data->IsAttachment()) {
    if (!co_await Claim()) co_return;
    result = CommandResult::Claimed;
    if (shouldDelete) co_await Delete();  // Whatever comes of it, there is nothing left to claim.
  } else if (shouldDelete) {
    if (!co_await Delete()) co_return;
    result = CommandResult::Deleted;
  }
  Exit();
}

void ItemInboxAdminMessageCommand::ExecuteLink() {
  if (data->itemInboxType != ItemInboxType::DeepLink) return ExternalLinkLogic::OpenUrl(data->linkPath);
  if (const DeepLinkPtr target = DeepLinkFactory::CreateDeepLinkTarget(data->linkPath)) EndWith(target);
}
