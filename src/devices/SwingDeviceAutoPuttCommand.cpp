/*
 * Offers to finish the hole for a price that depends on the distance to the pin, and reports the
 * outcome in result. If the player accepts, HandleStrokes sends the request through FinishHole.
 */
#include "devices/SwingDeviceAutoPuttCommand.h"

#include "core/strings/StringTable.h"
#include "devices/SkyTrakAutoPuttPanel.h"
#include "net/api/devices/AutoPuttRequest.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/offers/FinishHole.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine SwingDeviceAutoPuttCommand::RunInternal() {
  const float distanceToPin = GameLogic::ActiveShot().distanceToPin;
  const auto* offer = SwingDeviceLogic::GetAutoPuttDef(distanceToPin);
  // No offer applies at this distance, so no panel is shown.
  if (!offer) {
    result = Result::Error;
    co_return;
  }
  const auto panel = OwnPanel(this, CreateSkyTrakAutoPuttPanel());
  panel->Init(*offer, distanceToPin);
  const auto clicks = panel->CreateClickListener();
  co_await clicks;
  // The other button leaves result at its initial TryPutt.
  const bool isTaken = clicks->Pop()->name == "ButtonStroke";
  panel->Destroy();
  if (isTaken) co_await HandleStrokes();
}

Routine SwingDeviceAutoPuttCommand::HandleStrokes() {
  const GameSession& game = GameLogic::Game();
  // The request counts holes from 1: index 0 is sent as hole 1.
  const auto request = New<AutoPuttRequest>(game.gameId, game.currentHoleIndex + 1, game.swingDeviceType);
  // If this fails, TakeStrokes is not set and no further step is taken here.
  if (!co_await FinishHole(Ref(this), request, StringTable::GetString("webrequest.takingStrokes"))) co_return;
  result = Result::TakeStrokes;
}
