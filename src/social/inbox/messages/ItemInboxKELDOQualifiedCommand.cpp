/*
 * Shows the entity's long text with a fixed picture. Create stores the entity, and OnRun passes it
 * to the view's Init.
 */
#include "social/inbox/messages/ItemInboxKELDOQualifiedCommand.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "social/inbox/ItemInboxLogic.h"

void ItemInboxKELDOQualifiedEntry::Init(const ItemInboxServerGameEntity& entity) {
  descriptionLabel->SetText(ItemInboxLogic::GetLongStringForItemInboxItem(entity));
  // The path is the same for every entity, so only the text differs between messages.
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl("assets/images/jex/inbox/2018keldo.png"), texture);
}

Ref<ItemInboxKELDOQualifiedCommand> ItemInboxKELDOQualifiedCommand::Create(BaseCommand* parent, InboxEntry* inbox,
                                                                           const ItemInboxServerGameEntity& entity) {
  const auto command = CreateFor<ItemInboxKELDOQualifiedCommand>(parent, inbox);
  // Has to be set before the command runs, because OnRun reads it.
  command->gameEntity = entity;
  return command;
}
