/*
 * Fetches a promotion by name and turns it into a deep link. PromoDeepLink picks the way by the
 * promotion's type: store promotions become a link at once, named targets are looked up in a
 * table, and tournaments need a request to the server first. Besides the returned link, the store
 * and tournament paths write shared state in ZazUrazLogic and TournamentLogic. A null link means
 * that the promotion leads nowhere.
 */
#include "shop/promotions/PromoLinks.h"

#include <map>

#include "clubs/CountryClubDeepLinks.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "net/api/catalogue/GetPromoRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/Send.h"
#include "play/game/GameDeepLinks.h"
#include "services/ErrorTrackingManager.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "social/SocialDeepLinks.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tutorial/state/FTELogic.h"

namespace PromoLinks {
using Targets::To;

// Runs without progress display or failure message, so callers learn of a failure only through the
// null result. The parameters are values because the routine outlives the call that starts it.
RoutineOf<std::shared_ptr<PromoAsset>> LoadPromo(Ref<BaseCommand> card, std::string promoName) {
  const auto request = New<GetPromoRequest>(promoName, std::vector{PlayerLogic::CurrentPlayer()->playerSegment});
  if (!co_await Send(card, request, {.showProgress = false, .showFailureMessage = false})) co_return nullptr;
  // A request can succeed without a promotion. That case leaves a breadcrumb and returns the same
  // null as a failed request.
  if (!request->response) {
    ErrorTrackingManager::LeaveBreadcrumb("No promo asset found on the request or request is null");
  }
  co_return request->response;
}

// The link itself carries no promotion. The asset and the kind of link go into ZazUrazLogic, so a
// second store promotion replaces the first one there.
static DeepLinkPtr StoreLink(const PromoAsset& promo) {
  *ZazUrazLogic::deepLinkedPromoAsset = std::make_shared<DeepLinkPromoAsset>(promo);
  *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::LinkedPromoAsset;
  return To<ZazUrazDeepLink>();
}

// Matches the whole target, including case: "play-coins" gives the play menu, while "Play-Coins"
// gives a warning and null. The table holds functions rather than links, so each call makes its
// link anew.
static DeepLinkPtr NamedLink(const PromoAsset& promo) {
  static const std::map<std::string, DeepLinkPtr (*)()> targets{
      {"countryclub", To<CountryClubsDeepLink>},
      {"play-coins", To<TopMenuPlayDeepLink>},
      {"play-courses", To<SinglePlayerCourseSelectionDeepLink>},
      {"play-friends", To<FriendsDeepLink>},
      {"tournaments", To<TournamentHomeDeepLink>},
  };
  const auto found = targets.find(promo.target);
  if (found != targets.end()) return found->second();
  DebugUtils::LogWarning("No valid promo asset passed. " + promo.id);
  return nullptr;
}

static RoutineOf<DeepLinkPtr> TournamentLink(Ref<BaseCommand> card, std::string tournamentId,
                                             TournamentHomeDeepLink::ReturnPanel returnPanel) {
  // Comes before the check for an empty ID, so while this billboard is on, even a promotion
  // without a tournament gets the plain home link, and no request is sent.
  if (FTELogic::ShowFteBillboard()) co_return To<TournamentHomeDeepLink>();
  if (tournamentId.empty()) co_return nullptr;
  const auto request = New<GetTournamentInfoRequest>(tournamentId, PlayerLogic::CurrentPlayer()->csUserId);
  const std::string message = StringTable::GetExpandedString("webrequest.tournamentdetails");
  if (!co_await Send(card, request, message)) co_return nullptr;

  // Stored before the check below, so a missing or unsuitable tournament also replaces the one
  // from an earlier link.
  const auto tournament = request->response->tournamentData;
  *TournamentLogic::deepLinkTournament = tournament;
  if (!tournament || !TournamentLogic::IsTournamentValidOnMobile(*tournament)) co_return To<TournamentHomeDeepLink>();
  co_return To<TournamentHomeDeepLink>([&](TournamentHomeDeepLink& link) {
    link.type = TournamentHomeDeepLink::Category::Tournament;
    link.returnPanel = returnPanel;
    link.eventType = EventCalendarType::EventCalendar;
    link.returnToMainOnExit = true;
  });
}

RoutineOf<DeepLinkPtr> PromoDeepLink(Ref<BaseCommand> card, PromoAsset promo,
                                     TournamentHomeDeepLink::ReturnPanel returnPanel) {
  switch (promo.type) {
    case PromoType::ZazUraz_Brand:
    case PromoType::ZazUraz_Category:
    case PromoType::ZazUraz_Item: co_return StoreLink(promo);
    case PromoType::Tournament:
    case PromoType::Tourneys_Bracket:
    // The one case that waits for the server; the others finish without suspending.
    case PromoType::Tourneys_ReadyGo: co_return co_await TournamentLink(card, promo.target, returnPanel);
    case PromoType::DeepLink: co_return NamedLink(promo);
    // None, QuickPlay and ZazUraz_ItemById end up here and have no link.
    default: co_return nullptr;
  }
}
}  // namespace PromoLinks
