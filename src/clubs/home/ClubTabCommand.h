#pragma once
#include "clubs/home/CCHomeMenuPanel.h"
#include "core/commands/TypedBaseCommand.h"

// A tab of a club's home: it loads the club (`ClubLoading`), shows its panel, and runs until the player chooses another
// tab. One that ends by itself has a result for the club's home, which then goes elsewhere.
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
  Weak<CCHomeMenuPanel> menuPanel;  // of the club's home, to hide while another screen is in front
};

// Runs a screen to its end in place of the tab and its menu. Its results can be read afterwards.
Routine RunInPlaceOf(Ref<BasePanel> tabPanel, Weak<CCHomeMenuPanel> menuPanel, Ref<BaseCommand> screen);
