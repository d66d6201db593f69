#pragma once
#include "engine/ui/TextureWidget.h"
#include "social/inbox/ServerGameEntity.h"
#include "social/inbox/messages/ItemInboxMessageCommand.h"

class ItemInboxKELDOQualifiedEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/KELDOQualifiedEntry";

  void Init(const ItemInboxServerGameEntity& entity);

 private:
  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Part<TextureWidget> texture{this, "texture"};
};

// Shows that the player has qualified for the championship, until destroyed.
// Nothing in the game uses it yet.
class ItemInboxKELDOQualifiedCommand final : public ItemInboxMessageCommand {
 public:
  static Ref<ItemInboxKELDOQualifiedCommand> Create(BaseCommand* parent, InboxEntry* inbox,
                                                    const ItemInboxServerGameEntity& entity);

 private:
  void OnRun() override { CreateEntry<ItemInboxKELDOQualifiedEntry>()->Init(gameEntity); }

  ItemInboxServerGameEntity gameEntity;
};
