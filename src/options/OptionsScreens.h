#pragma once
#include "account/care/TopAccountEntry.h"
#include "core/commands/BaseCommand.h"
#include "menu/header/NavHandle.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "state/options/OptionsLogic.h"

class OptionRowsPanel;

// Shared by the settings screens of handsets and of the desktop. The routines run requests under `parent`.
namespace OptionsScreens {
// Shows the header. During a game it doesn't lead to the country clubs.
NavHandlePtr ShowHeader(OptionsLogic::OpenedIn place, const char* titleKey, BaseCommand* screen,
                        std::function<void()> onBack);

Routine LoadPassItem(Ref<BaseCommand> parent);  // for its price; caches the item unless the request fails

// Saves the settings and shows a notice, also if the file can't be written and the settings won't last.
Routine SaveAndNotify(EquipmentSavedPanel::SaveType type = EquipmentSavedPanel::SaveType::Options);

Routine ChangeDisplay(Ref<BaseCommand> parent, Ref<OptionRowsPanel> rows);  // to what the player chose there

void PreviewMusic();  // lets the player hear the new volume

// Sends a changed online availability to the server at once.
void UpdateAvailability(BaseCommand* parent);

// Handles the buttons of the account page that both screens share.
Routine HandleAccount(Ref<BaseCommand> parent, Ref<TopAccountEntry> page, Ref<GameObject> clicked);
}  // namespace OptionsScreens
