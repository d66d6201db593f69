#include "shop/promotions/SpecialBillboardCommand.h"

#include <map>

#include "clubs/CountryClubDeepLinks.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "net/api/catalogue/GetPromoRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/game/GameDeepLinks.h"
#include "player/PlayerLogic.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "shop/StoreDeepLinks.h"
#include "social/SocialDeepLinks.h"

using Targets::To;

static constexpr const char* promoName = "MobileHomeCenter";  // as the store server knows the place

void SpecialBillboardCommand::OnRun() {
  AddCard(menuPanel->specialBillboardEntryPrefab);
  RefreshPromo();
}

Routine SpecialBillboardCommand::LoadPromo() {
  const auto request = New<GetPromoRequest>(promoName, std::vector{PlayerLogic::CurrentPlayer()->playerSegment});
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = runner->showFailureMessage = false;
  co_await Call(runner);
  if (request->response) promoAsset = request->response;
  if (promoAsset) {
    entry->SetPicture(MediaProvider::GetPromoUrl(promoAsset->assetUrl));
  } else {
    ErrorTrackingManager::LeaveBreadcrumb(std::string("promo ") + promoName +
                                          " is either disabled or not on the server!");
  }
}

static DeepLinkPtr TargetOf(const PromoAsset& promo) {
  static const std::map<std::string, DeepLinkPtr (*)()> targets{
      {"countryclub", To<CountryClubsDeepLink>},   {"play-coins", To<TopMenuPlayDeepLink>},
      {"play-courses", To<PlaySpGameDeepLink>},    {"play-friends", To<FriendsDeepLink>},
      {"tournaments", To<TournamentHomeDeepLink>},
  };
  const auto found = targets.find(promo.target);
  if (found != targets.end()) return found->second();
  DebugUtils::LogWarning("No valid promo asset passed. " + promo.id);
  return nullptr;
}

void SpecialBillboardCommand::OnClick() {
  EventLogic::LogCoinsGameEvent("SpecialClickedPromo", "");
  if (!promoAsset) return Go(To<TournamentHomeDeepLink>());
  switch (promoAsset->type) {
    case PromoType::ZazUraz_Brand:
      return Go(To<ZazUrazDeepLink>([&](auto& link) { ReadText(promoAsset->target, link.brand); }));
    case PromoType::ZazUraz_Category:
      return Go(To<ZazUrazDeepLink>([&](auto& link) { ReadText(promoAsset->target, link.category); }));
    case PromoType::ZazUraz_Item:
      return Go(To<ZazUrazDeepLink>([&](auto& link) { link.gameObjectId = promoAsset->target; }));
    case PromoType::Tournament:
    case PromoType::Tourneys_Bracket:
    case PromoType::Tourneys_ReadyGo:
      return Go(To<TournamentHomeDeepLink>([&](auto& link) {
        link.type = TournamentHomeDeepLink::Category::Tournament;
        link.tournamentId = promoAsset->target;
        link.returnToMainOnExit = true;
      }));
    case PromoType::DeepLink: return Go(TargetOf(*promoAsset));
    default: break;
  }
}
