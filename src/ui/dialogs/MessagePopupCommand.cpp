#include "ui/dialogs/MessagePopupCommand.h"

#include "core/events/ApplicationEventManager.h"

Ref<MessagePopupCommand> MessagePopupCommand::Create(BaseCommand* parent, MessagePopupFunction function) {
  auto command = TypedBaseCommand::Create(parent);
  command->function = std::move(function);
  return command;
}

Routine MessagePopupCommand::RunInternal() {
  const auto panel = Own(CreateMessagePopupPanel());
  panel->OffsetDepth(depthOffset);
  panel->Init(function);
  const auto clicks = panel->CreateClickListener();
  for (bool stays = true; stays;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    stays = clicked != ApplicationEventManager::AndroidBackKeyObject() && panel->Click(clicked);
  }
  panel->Destroy();
}
