/*
 * Runs a screen in front of a club tab, and ends the tab if the membership was lost meanwhile.
 */
#include "clubs/home/ClubTabCommand.h"

#include "clubs/CCLogic.h"
#include "ui/Covered.h"

Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen) {
  const Covered below{menuPanel, tabPanel};
  // Weak, because the tab may be gone when the screen ends.
  const Weak<BaseCommand> tab(screen->Parent());
  const bool wasMember = CCLogic::IsInClub();
  co_await Call(screen);
  if (tab && wasMember && !CCLogic::IsInClub()) tab->Exit();  // The club's home then offers other clubs.
}
