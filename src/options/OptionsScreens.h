#pragma once
#include "account/care/TopAccountEntry.h"
#include "core/commands/BaseCommand.h"
#include "menu/header/NavHandle.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "state/options/OptionsLogic.h"

class OptionRowsPanel;

// What the settings screens of handsets and of the desktop have in common. The routines run requests under `parent`.
namespace OptionsScreens {
// The header above them. In a game it leads to no clubs.
NavHandlePtr ShowHeader(OptionsLogic::OpenedIn place, const char* titleKey, BaseCommand* screen,
                        std::function<void()> onBack);

Routine LoadPassItem(Ref<BaseCommand> parent);  // whose price they show; afterwards it is cached, or the server is away

// What was chosen holds either way. On a device without room only for this once, which the notice then says.
Routine TellThatSaved(EquipmentSavedPanel::SaveType type = EquipmentSavedPanel::SaveType::Options);

Routine ChangeDisplay(Ref<BaseCommand> parent, Ref<OptionRowsPanel> rows);  // to what the player chose there

void HearMusic();  // who turns it up wants to hear it

// Tells friends whether they see the player, as soon as that is changed.
void UpdateAvailability(BaseCommand* parent);

// What both do with the account page: our web site, the terms, and the end of the account.
Routine HandleAccount(Ref<BaseCommand> parent, Ref<TopAccountEntry> page, Ref<GameObject> clicked);
}  // namespace OptionsScreens
