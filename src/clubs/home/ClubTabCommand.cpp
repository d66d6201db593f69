#include "clubs/home/ClubTabCommand.h"

#include "core/events/ApplicationEventManager.h"

Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen) {
  menuPanel->Hide(true);
  tabPanel->Hide(true);
  // While the screen waits for an answer it doesn't take the back key, which would close the club behind it.
  ApplicationEventManager::onDeviceBack->Add(&*screen, [screen = &*screen] {
    using enum ApplicationEventManager::DeviceKeyEvent;
    return screen->IsRunning() ? Handled : Unhandled;
  });
  co_await Call(screen);
  menuPanel->Hide(false);
  tabPanel->Hide(false);
}
