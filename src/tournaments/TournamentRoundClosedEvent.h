#pragma once
#include "net/events/BaseEvent.h"

// The tournament, or the time for its round, has ended while the player was playing it: the game goes on, but it counts
// for nothing there.
struct TournamentRoundClosedEvent : BaseEvent {
  std::string gameId;
  bool isTournamentOver = false;  // otherwise it has gone on to its next round
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
