/*
 * Reports game events to the analytics service through `EventLogic`. Both functions only read the
 * game session and the shared event and option state, and keep nothing between calls.
 * `PlayGameCommand` calls one when a round exits and the other when a shot event arrives.
 */
#include "play/game/flow/GameAnalytics.h"

#include "events/circle/WinnersCircleLogic.h"
#include "net/events/ClubEvents.h"
#include "net/records/WinnersCircleEvent.h"
#include "play/shot/ShotResult.h"
#include "services/EventLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

void GameAnalytics::LogGameEnd(const GameSession& game, const std::string& resolution) {
  const auto* room = VelMoraLogic::Session();
  // With a `VelMoraLogic` session the count is its number of shot sessions, otherwise the game's
  // own multiplayer count.
  const int players = room ? int(room->AllShotSessions().size()) : game.MultiplayerCount();
  EventLogic::LogEvent("ClientsideGameEndData", NameOf(game.gameType), NameOf(game.GetGameMode()), game.courseId,
                       players,
                       {{"PlayerSwingControlRightSide", OptionsLogic::IsSwingMeterPositionRight() ? "True" : "False"},
                        {"GameResolution", resolution}});
}

void GameAnalytics::LogWinnersCircleShot(const GameSession& game, const WinnersCircleShotEvent& shot) {
  const WinnersCircleEvent* current = WinnersCircleLogic::CurrentWinnersCircleEvent();
  if (!current) return;
  // The game must have at least one hole session here, as `front` requires. Without a shot result
  // the distance is logged as "timeout".
  const auto last = game.activePlayerGameSession->holeSessions.front().GetLastShotResult();
  EventLogic::LogEvent("WCRESULT", ToText(current->startDate), current->hasFreeShot ? "Free_Shot" : "Paid_Shot", {}, {},
                       {{"FinalDistance", last ? ToText(last->distanceToPin) : "timeout"},
                        {"ChestWon", WinnersCircleLogic::ChestNameForAnalytics(shot.targetId)}});
}
