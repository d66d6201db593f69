#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "tournaments/TournamentHomeDeepLink.h"

// The targets that several of the factory's rules lead to.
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
DeepLinkPtr ClubTournaments();  // or the clubs, for a player without one; neither with a tutorial
DeepLinkPtr ClubContest();
DeepLinkPtr CurrentShootout();                      // or the play menu
DeepLinkPtr WinnersCircle();                        // none while it is closed
DeepLinkPtr CoinRoom(const std::string& entryFee);  // or the choice of rooms
}  // namespace Targets
