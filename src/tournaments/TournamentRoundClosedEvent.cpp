/*
 * Maps the event's two values to XML attributes, after the fields of the base event, and adds both
 * to its breadcrumb.
 */
#include "tournaments/TournamentRoundClosedEvent.h"

#include "engine/data/Format.h"

void TournamentRoundClosedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("IsTournamentOver", isTournamentOver);
}

std::string TournamentRoundClosedEvent::ToBreadcrumb() const {
  return Format("{0} gameId={1}, tournamentOver={2}", {BaseEvent::ToBreadcrumb(), gameId, isTournamentOver});
}
