/*
 * Runs the language choice as a loop over clicks. The system language is applied before the panel
 * is created and is preselected there, so it remains the result if the player only presses the
 * button.
 */
#include "options/language/InitialLanguageSelectionCommand.h"

#include "core/strings/LocalizationLogic.h"
#include "options/language/InitialLanguageSelectionPanel.h"

Routine InitialLanguageSelectionCommand::RunInternal() {
  selectedLanguage = LocalizationLogic::GetSystemLanguage();
  LocalizationLogic::SetStringTable(selectedLanguage);
  const auto panel = Own(CreateInitialLanguageSelectionPanel());
  panel->Init(selectedLanguage);
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked->name == "selectButton") break;
    if (const auto language = panel->FindLanguage(clicked)) {
      selectedLanguage = *language;
      LocalizationLogic::SetStringTable(selectedLanguage);
    }
  }
  panel->Destroy();
}
