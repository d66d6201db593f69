/*
 * Tells the player in a dialog that something isn't available, and in the case of a game returns
 * to the main menu afterwards.
 */
#include "menu/NotBuiltFeature.h"

#include "core/NotBuilt.h"
#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "ui/dialogs/ErrorDialogCommand.h"

Routine NotBuiltFeature(Ref<BaseCommand> feature, std::string what) {
  NotBuilt(what);
  co_await Call(ErrorDialogCommand::Create(feature, StringTable::GetString("MainMenu.NotAvailable"),
                                           StringTable::GetString("MainMenu.ComeBackLater")));
}
Routine NotBuiltGame(Ref<BaseCommand> game, std::string what) {
  co_await NotBuiltFeature(game, what);
  // The menu starts before the game is destroyed, and gets nullptr rather than the game.
  TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  game->Destroy();
}
