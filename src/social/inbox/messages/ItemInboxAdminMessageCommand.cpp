#include "social/inbox/messages/ItemInboxAdminMessageCommand.h"

#include "menu/links/DeepLinkFactory.h"
#include "social/inbox/messages/ItemInboxAdminMessageEntry.h"
#include "ui/ClickListener.h"
#include "ui/links/ExternalLinkLogic.h"

Ref<ItemInboxAdminMessageCommand> ItemInboxAdminMessageCommand::Create(BaseCommand* parent, InboxEntry* inbox,
                                                                       const ItemInboxMessageData& data) {
  const auto command = CreateFor<ItemInboxAdminMessageCommand>(parent, inbox);
  command->data = data;
  // Global messages can't be deleted, so they get no "Delete" button.
  if (command->message.IsGlobalMessage() && data.HasLink()) command->data->isDeletable = false;
  return command;
}

// The key of a target, or a path such as "tournament/ID".
static DeepLinkPtr TargetOf(const std::string& path) {
  const bool isPath = path.find('/') != path.npos;
  return isPath ? DeepLinkFactory::GetDeepLinkForURL(path) : DeepLinkFactory::CreateDeepLinkTarget(path);
}

Routine ItemInboxAdminMessageCommand::RunInternal() {
  if (data->itemInboxType == ItemInboxType::DeepLink) {
    target = TargetOf(data->linkPath);
    if (!target) data->itemInboxType = ItemInboxType::Simple;  // such as to an event that is over
  }
  const auto entry = CreateEntry<ItemInboxAdminMessageEntry>();
  entry->Init(*data);
  const auto clicks = entry->CreateClickListener();
  for (;;) {
    co_await clicks;
    const bool isLink = entry->ClickedLinkButton(clicks->Pop());
    if (isLink ? FollowLink() : co_await RunAction()) co_return;
    if (!isLink) clicks->PopAll();
  }
}

RoutineOf<bool> ItemInboxAdminMessageCommand::RunAction() {
  const bool shouldDelete = data->isDeletable && !message.IsGlobalMessage();
  if (data->IsAttachment()) {
    if (!co_await Claim()) co_return false;
    result = CommandResult::Claimed;
    if (shouldDelete) co_await Delete();  // a failure doesn't matter: there is nothing left to claim
  } else if (shouldDelete) {
    if (!co_await Delete()) co_return false;
    result = CommandResult::Deleted;
  }
  co_return true;
}

bool ItemInboxAdminMessageCommand::FollowLink() {
  if (target) EndWith(target);
  if (!target) ExternalLinkLogic::OpenUrl(data->linkPath);
  return target != nullptr;
}
