#pragma once
#include "net/events/BaseEvent.h"

// Sent when a tournament or its round ends during the player's game. The game can be finished, but doesn't count for
// the tournament.
struct TournamentRoundClosedEvent : BaseEvent {
  std::string gameId;
  bool isTournamentOver = false;  // false: the next round has begun
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
