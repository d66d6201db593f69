#pragma once
#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"
#include "shop/promotions/PromoAsset.h"
#include "tournaments/TournamentHomeDeepLink.h"

// Functions for the cards that show a promotion of the store server. `card` is the parent of all requests.
namespace PromoLinks {
RoutineOf<std::shared_ptr<PromoAsset>> LoadPromo(Ref<BaseCommand> card, std::string promoName);  // or null

// Returns the promotion's target, or null if it has none. For a target in the store, also sets the page that opens
// there.
RoutineOf<DeepLinkPtr> PromoDeepLink(Ref<BaseCommand> card, PromoAsset promo,
                                     TournamentHomeDeepLink::ReturnPanel returnPanel);
}  // namespace PromoLinks
