#pragma once
#include "clubs/home/CCHomeMenuPanel.h"
#include "core/commands/TypedBaseCommand.h"

// Base of the tabs in a club's home. A tab runs until the player chooses another one, or ends by itself with a result
// that tells CountryClubCommand where to go next.
template <class Tab>
class ClubTabCommand : public TypedBaseCommand<Tab> {
 public:
  static Ref<Tab> Create(BaseCommand* parent, std::int32_t csClubId, CCHomeMenuPanel* menuPanel) {
    const Ref<Tab> tab = TypedBaseCommand<Tab>::Create(parent);
    tab->csClubId = csClubId;
    tab->menuPanel = menuPanel;
    return tab;
  }

 protected:
  void OnSuspend() override { this->SuspendChildCommands(); }
  void OnResume() override { this->ResumeChildCommands(); }

  std::int32_t csClubId = 0;
  Weak<CCHomeMenuPanel> menuPanel;  // hidden while another screen is in front
};

// Runs another screen to its end while the tab and its menu are hidden. If the player has left the club there, the tab
// exits.
Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen);
