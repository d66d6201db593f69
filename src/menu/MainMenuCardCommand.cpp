/*
 * Puts the cards on the home screen and replaces them on demand. ResetCards first destroys the
 * cards that stand there, then runs either one billboard for a swing device or three slot
 * commands. Each slot gets the panel, shootouts data and click callback that Create stored, so
 * these must be set before Run.
 */
#include "menu/MainMenuCardCommand.h"

#include "devices/SkytrakBillboardCommand.h"
#include "menu/MainMenuCardSlotCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "state/devices/SwingDeviceManager.h"

Ref<MainMenuCardCommand> MainMenuCardCommand::Create(BaseCommand* parent, const ShootoutsDataPtr& shootouts,
                                                     TopHomeMenuPanel* panel, const Select& select) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shootoutsData = shootouts;
  command->homeMenuPanel = panel;
  command->onButtonPush = select;
  return command;
}

template <class Slot>
Ref<Slot> MainMenuCardCommand::StartSlot(MenuCardSlot slot) {
  const Ref<GameObject> object = GameObject::Create("", gameObject);
  const Ref<Slot> command = object->Add<Slot>();
  object->name = ClassName(*command);
  // Init must come before Run, because Run starts choosing cards and these need the anchor and
  // callback that Init stores.
  command->Init(slot, homeMenuPanel, shootoutsData, onButtonPush);
  command->Run();
  return command;
}

void MainMenuCardCommand::ResetCards() {
  for (const auto& card : gameObject->Children()) card->Find<BaseCommand>()->Destroy();
  if (SwingDeviceManager::IsDeviceMode()) {
    const auto card = SkytrakBillboardCommand::Create(this, homeMenuPanel, homeMenuPanel->swingDeviceCardSection);
    card->onButtonPush = onButtonPush;
    card->Run();
    return;
  }
  StartSlot<MainMenuCardLeftSlotCommand>(CARD_INDEX_LEFT);
  StartSlot<MainMenuCardCenterSlotCommand>(CARD_INDEX_CENTER);
  rightSlot = StartSlot<MainMenuCardRightSlotCommand>(CARD_INDEX_RIGHT);
}
void MainMenuCardCommand::UpdateTurfWarEvent() {
  // Null until ResetCards has started the three slots.
  if (rightSlot) rightSlot->UpdateTurfWarEvent();
}
