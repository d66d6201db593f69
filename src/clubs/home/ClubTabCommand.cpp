#include "clubs/home/ClubTabCommand.h"

Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen) {
  menuPanel->Hide(true);
  tabPanel->Hide(true);
  co_await Call(screen);
  menuPanel->Hide(false);
  tabPanel->Hide(false);
}
