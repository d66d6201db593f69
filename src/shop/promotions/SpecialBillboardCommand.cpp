/*
 * Runs the promotion card in the centre of the home screen. OnRun adds the card from its template
 * at once, and LoadPromo and ShowPromo fill it when the server has answered. For the two Tourneys
 * types, LookUpTourney first replaces the target with an active tournament. A click follows
 * whatever promoAsset holds at that moment, so the card works before and without a promotion.
 */
#include "shop/promotions/SpecialBillboardCommand.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "net/api/tournaments/GetActiveBracketTournamentsRequest.h"
#include "net/api/tournaments/GetActiveReadyGoTournamentsRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "shop/promotions/PromoLinks.h"
#include "state/player/PlayerLogic.h"
#include "venue/VelMoraLogic.h"

static constexpr const char* centrePromoName = "MobileHomeCenter";  // the place's name on the store server

// The card comes first, so it is visible and can be clicked while the promotion is loading.
void SpecialBillboardCommand::OnRun() {
  AddCard(menuPanel->specialBillboardEntryPrefab);
  StartRoutine(LoadPromo());
}

Routine SpecialBillboardCommand::LoadPromo() {
  promoAsset = co_await PromoLinks::LoadPromo(Ref<BaseCommand>(this), centrePromoName);
  co_await ShowPromo();
}

Routine SpecialBillboardCommand::ShowPromo() {
  if (!promoAsset) {
    co_return ErrorTrackingManager::LeaveBreadcrumb(std::string("promo ") + centrePromoName +
                                                    " is either disabled or not on the server!");
  }
  // A promotion for the driving range needs VelMora. Without it, the card keeps the look of its
  // template.
  if (promoAsset->mode == CourseOffer::CourseType::DrivingRange && !VelMoraLogic::IsVelMoraEnabled()) co_return;
  const bool isTourney =
      promoAsset->type == PromoType::Tourneys_Bracket || promoAsset->type == PromoType::Tourneys_ReadyGo;
  if (isTourney) co_await LookUpTourney();
  // The card may have been removed while the requests ran.
  if (!entry) co_return;

  ErrorTrackingManager::LeaveBreadcrumb("HomePromoItem: loading asset " + promoAsset->assetUrl);
  entry->SetPicture(MediaProvider::GetPromoUrl(promoAsset->assetUrl));
  if (isTourney || promoAsset->type == PromoType::Tournament) co_return;  // keeps the template's texts
  entry->titleLabel->SetText(StringTable::GetString("Promotions.Featured"));
  entry->textLabel->SetText(StringTable::GetString("Promotions.FeaturedText"));
}

// Makes the active tournament of the promotion's type its target.
Routine SpecialBillboardCommand::LookUpTourney() {
  const int csUserId = PlayerLogic::CurrentPlayer()->csUserId;
  // Both requests are created, but only the one that fits the promotion's type is sent. The other
  // one must not be read, as it has no response.
  const auto brackets = New<GetActiveBracketTournamentsRequest>(csUserId);
  const auto readyGos = New<GetActiveReadyGoTournamentsRequest>(csUserId);
  const bool isBracket = promoAsset->type == PromoType::Tourneys_Bracket;
  // If this fails, the promotion keeps the target it was loaded with.
  if (!co_await Send(this, isBracket ? Ref<Request>(brackets) : Ref<Request>(readyGos),
                     {.showProgress = false, .showFailureMessage = false}))
    co_return;

  const auto targetFirstOf = [this](const auto& tournaments) {
    // With several active tournaments, the first in the server's list wins. An empty list leaves
    // the target alone.
    if (!tournaments.empty()) promoAsset->target = tournaments.front()->id;
  };
  if (isBracket) {
    targetFirstOf(brackets->response->bracketTournamentData);
  } else {
    targetFirstOf(readyGos->response->readyGoTournamentData);
  }
}

// The click is logged before the check, so it counts with or without a promotion. Until one has
// loaded, the card opens the tournaments.
void SpecialBillboardCommand::OnClick() {
  EventLogic::LogCoinsGameEvent("SpecialClickedPromo", "");
  if (!promoAsset) return Go(std::make_shared<TournamentHomeDeepLink>());
  StartRoutine(FollowPromo());
}

Routine SpecialBillboardCommand::FollowPromo() {
  // PromoDeepLink takes the promotion by value and so works on its own copy, even if it has to
  // wait for a tournament request.
  Go(co_await PromoLinks::PromoDeepLink(Ref<BaseCommand>(this), *promoAsset,
                                        TournamentHomeDeepLink::ReturnPanel::Home));
}
