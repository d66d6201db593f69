#include "clubs/home/ClubTabCommand.h"

#include "ui/Covered.h"

Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen) {
  const Covered below{menuPanel, tabPanel};
  co_await Call(screen);
}
