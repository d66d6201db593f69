/*
 * Runs hosting as two child commands in turn: the setup creates the game, and its open game and
 * event queue then feed the lobby. `result` stays `Invalid` unless the lobby ends with `PlayGame`.
 */
#include "entitystore/entry/MultiplayerGameCommand.h"

#include "core/strings/StringTable.h"
#include "entitystore/lobby/MultiplayerLobbyCommand.h"
#include "entitystore/setup/MultiplayerGameSetupCommand.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"

Routine MultiplayerGameCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptCC(), "GameMode.Lobby");
  const auto setup = co_await Call(MultiplayerGameSetupCommand::Create(this));
  if (setup->result != MultiplayerGameSetupCommand::ResultType::CreateGameSuccess) co_return;

  const auto lobby = co_await Call(
      MultiplayerLobbyCommand::Create(this, MultiplayerLobbyCommand::Side::Host, *setup->openGame, setup->events));
  if (lobby->result == MultiplayerLobbyCommandResult::PlayGame) {
    result = MultiplayerSetupResult::PlayGame;
  } else {
    // By now the game has been created, so every other ending of the lobby gives up the place.
    co_await RoomPlace::Leave(Ref<BaseCommand>(this), {.message = StringTable::GetString("webrequest.quittinggame")});
  }
}
