/*
 * Shows a country club's message and waits for a click. The link ends the command with a deep link
 * to the clubs and leaves the message in place. The other button deletes the message, and if that
 * fails, the loop waits for another click.
 */
#include "social/inbox/messages/ItemInboxCountryClubMessageCommand.h"

#include "clubs/CountryClubDeepLinks.h"
#include "social/inbox/messages/ItemInboxCountryClubMessageEntry.h"

Ref<ItemInboxCountryClubMessageCommand> ItemInboxCountryClubMessageCommand::Create(
    BaseCommand* parent, InboxEntry* inbox, const ItemInboxCountryClubMessageData& data) {
  const auto command = CreateFor<ItemInboxCountryClubMessageCommand>(parent, inbox);
  command->componentData = data;
  return command;
}

Routine ItemInboxCountryClubMessageCommand::RunInternal() {
  const auto entry = CreateEntry<ItemInboxCountryClubMessageEntry>();
  entry->Init(componentData);
  const auto clicks = entry->CreateClickListener();
  do {
    // Drops clicks that piled up during a failed deletion, so they can't start another one.
    clicks->PopAll();
    co_await clicks;
    if (entry->ClickedLinkButton(clicks->Pop())) co_return EndWith(std::make_shared<CountryClubsDeepLink>());
  } while (!co_await Delete());
  result = CommandResult::Deleted;
}
