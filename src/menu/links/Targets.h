#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "tournaments/TournamentHomeDeepLink.h"

// Links that several rules of the factory use.
namespace Targets {
template <class Link>
DeepLinkPtr To() {
  return std::make_shared<Link>();
}
template <class Link, class Fill>
DeepLinkPtr To(const Fill& fill) {
  auto link = std::make_shared<Link>();
  fill(*link);
  return link;
}
inline DeepLinkPtr WithoutTutorial(DeepLinkPtr link) {
  link->allowFTE = false;
  return link;
}

DeepLinkPtr Tournaments(TournamentHomeDeepLink::Category category);
DeepLinkPtr ClubTournaments();  // or the clubs, if the player isn't in one; no tutorial
DeepLinkPtr ClubContest();
DeepLinkPtr CurrentShootout();                      // or the play menu
DeepLinkPtr WinnersCircle();                        // null while it is closed
DeepLinkPtr CoinRoom(const std::string& entryFee);  // or the choice of rooms
}  // namespace Targets
