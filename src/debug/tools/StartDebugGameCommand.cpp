/*
 * Asks the server to set up a stroke-play practice game on one hole, applies the accepted setup
 * locally and starts play through the main menu's deep link or, if there is no menu, directly.
 */
#include "debug/tools/StartDebugGameCommand.h"

#include "core/app/Globals.h"
#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/game/GameDeepLinks.h"
#include "play/game/PlaySpGameCommand.h"
#include "state/game/rules/GameSetup.h"

Routine StartDebugGameCommand::RunInternal() {
  const auto request = New<GameSetupRequest>();
  request->gameMode = GameMode::Practice;
  request->gameType = GameType::StrokePlay;
  request->courseId = courseId;
  request->holes = holeId;
  request->teeId = defaultTeeId;
  request->pinId = defaultPinId;
  const auto sending =
      co_await Call(ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.creategame")));
  const bool isSetUp = sending->result == ExecuteRequestCommand::Result::Success;
  // The local game state takes over the setup only once the server has accepted it.
  if (isSetUp) GameLogic::HandleGameSetupRequest(*request);
  Globals()->BroadcastMessage("ForceToggle");  // hides the console
  // Checked after the broadcast, so that the console is toggled on failure too.
  if (!isSetUp) co_return;
  auto* const menu = Root()->FindInChildren<TopMainMenuCommand>();  // closes before the game starts
  menu ? menu->DispatchDeepLink(std::make_shared<PlaySpGameDeepLink>()) : PlaySpGameCommand::Create(nullptr)->Run();
}
