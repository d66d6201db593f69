/*
 * Shows the entrance screen and handles its clicks until the player chooses to sign in or to sign
 * up. Picking a language takes effect at once and stays on the screen. Afterwards the caller reads
 * result and chosenLanguage.
 */
#include "account/desktop/EntranceDesktopCommand.h"

#include "account/desktop/EntranceDesktopPanel.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"

Routine EntranceDesktopCommand::RunInternal() {
  const auto panel = Own(CreateEntranceDesktopPanel());
  panel->UpdateLanguage(LocalizationLogic::GetLanguageByCode(StringTable::LanguageCode()));
  const auto clicks = panel->CreateClicklistener();
  while (result == CommandResult::None) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked->name == "signInButton") {
      result = CommandResult::SignIn;
    } else if (clicked->name == "newPlayerButton") {
      result = CommandResult::SignUp;
    } else if (clicked->name == "languageDropDown") {
      panel->ToggleLanguageDropDown();
    } else if (const auto* entry = clicked->Find<LanguageSelector>()) {
      // The drop-down button has a LanguageSelector as well, so its name must be tested first;
      // only entries of the list get here.
      chosenLanguage = entry->LanguageDef().languageId;
      LocalizationLogic::SwitchTo(*chosenLanguage);
      panel->UpdateLanguage(*chosenLanguage);
    }
  }
}
