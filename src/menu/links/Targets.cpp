/*
 * Builds links whose target depends on the player's current state, such as club membership, a
 * running event or an active shootout. The state is read when the link is built, so a link that is
 * kept for later can be out of date.
 */
#include "menu/links/Targets.h"

#include "clubs/CountryClubDeepLinks.h"
#include "events/EventDeepLinks.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace Targets {
DeepLinkPtr Tournaments(TournamentHomeDeepLink::Category category) {
  return To<TournamentHomeDeepLink>([&](auto& link) { link.type = category; });
}
DeepLinkPtr ClubTournaments() {
  return WithoutTutorial(PlayerLogic::InCountryClub() ? To<CountryClubTournamentsDeepLink>()
                                                      : To<CountryClubsDeepLink>());
}
DeepLinkPtr ClubContest() {
  // The order matters: membership comes first, then a running event leads to the battle, and
  // without one the club opens at its contest.
  if (!PlayerLogic::InCountryClub()) return WithoutTutorial(To<CountryClubsDeepLink>());
  if (PlayerLogic::ActiveCCEvent()) return WithoutTutorial(To<BattleDeepLink>());
  return WithoutTutorial(
      To<CountryClubsDeepLink>([](auto& link) { link.initDisplay = CountryClubsDeepLink::InitDisplay::ClubContest; }));
}
DeepLinkPtr CurrentShootout() {
  // One copy serves both the check and the link, so they can't disagree.
  const std::string id = SessionLogic::ActiveShootoutId();
  if (id.empty()) return To<TopMenuPlayDeepLink>();
  return To<ShootoutDeepLink>([&](auto& link) { link.shootoutId = id; });
}
// Check for null before passing this to WithoutTutorial, which writes to the link.
DeepLinkPtr WinnersCircle() { return SessionLogic::HasWinnersCircleEvent() ? To<WinnersCircleDeepLink>() : nullptr; }
DeepLinkPtr CoinRoom(const std::string& entryFee) {
  // Only the choice of rooms switches the tutorial off here.
  return entryFee.empty() ? WithoutTutorial(To<CoinRoomSelectionDeepLink>())
                          : DeepLinkFactory::CreateCoinRoomDeepLinkFromCoinValue(entryFee);
}
}  // namespace Targets
