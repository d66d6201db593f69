#include "multiplayer/turn/PlayRemoteShotConcedePuttCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/turn/ConcedePanels.h"
#include "net/api/multiplayer/ConcedePuttRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ServerError.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

namespace {
// In a team only who would play the next stroke decides.
bool MayConcedePutt() {
  if (!GameLogic::HasGameSession() || GameLogic::IsLocalPlayerActive() || !GameLogic::IsOnGreen(false)) return false;
  return GameLogic::IsMatchPlay() || (GameLogic::IsAlternateShot() && GameModeTeamLogic::IsNextAltShotPlayer());
}

bool HasMovedOn(int errorCode) {
  return errorCode == ServerError::TurnHasPassed || errorCode == ServerError::PuttNotConcedable;
}
}  // namespace

Routine PlayRemoteShotConcedePuttCommand::RunInternal() {
  if (!MayConcedePutt()) {
    result = Result::InvalidDataOrType;
    co_return;
  }
  concedePanel = OwnPanel(this, CreateConcedePanel());
  const auto clicks = concedePanel->CreateClickListener();
  concedePanel->Init(StringTable::GetExpandedString("Desktop.ConcedePutt?"), this,
                     [this, clicks = &*clicks] { clicks->FakeClick(concedePanel->noButton->gameObject); });
  while (result == Result::None) {
    co_await clicks;
    result = clicks->Pop() == concedePanel->yesButton->gameObject ? co_await Concede() : Result::Declined;
  }
}

// After a failure the player may try again.
RoutineOf<PlayRemoteShotConcedePuttCommand::Result> PlayRemoteShotConcedePuttCommand::Concede() {
  const GameSession& game = GameLogic::Game();
  const auto request =
      New<ConcedePuttRequest>(game.gameId, game.currentHoleIndex + 1, GameLogic::Game().ActivePlayer()->userId);
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.concedeputt"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->shouldShowFailure = [](const Request& failed) {
    return !HasMovedOn(static_cast<const RavorerRequest&>(failed).errorCode);
  };
  co_await Call(runner);
  switch (runner->result) {
    case ExecuteRequestCommand::Result::Success: co_return Result::Conceded;
    case ExecuteRequestCommand::Result::Canceled: co_return Result::Error;
    default: co_return Result::None;
  }
}

void PlayRemoteShotConcedePuttCommand::OnExit() { PanelLogic::DestroyPanel(concedePanel); }
