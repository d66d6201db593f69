/*
 * Shows a dialog with a single button in place of a feature and waits until it ends. For a game it
 * then starts a new main menu and removes the game's command.
 */
#include "menu/links/NotBuiltFeature.h"

#include "core/NotBuilt.h"
#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Routine NotBuiltFeature(Ref<BaseCommand> feature, std::string what) {
  NotBuilt(what);
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(feature, StringTable::GetString("MainMenu.NotAvailable"),
                                                             StringTable::GetString("MainMenu.ComeBackLater"),
                                                             StringTable::GetString("panelCloseButtonText")));
}
Routine NotBuiltGame(Ref<BaseCommand> game, std::string what) {
  co_await NotBuiltFeature(game, what);
  // Started before the game's command is destroyed, as the last step.
  TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  game->Destroy();
}
