#pragma once
#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"
#include "shop/promotions/PromoAsset.h"
#include "tournaments/TournamentHomeDeepLink.h"

// What the cards that show a promotion of the store server share. All requests run under `card`.
namespace PromoLinks {
RoutineOf<std::shared_ptr<PromoAsset>> LoadPromo(Ref<BaseCommand> card, std::string promoName);  // or nothing

// Where a tap on the promotion leads; absent: nowhere. The store is told what to open.
RoutineOf<DeepLinkPtr> PromoDeepLink(Ref<BaseCommand> card, PromoAsset promo,
                                     TournamentHomeDeepLink::ReturnPanel returnPanel);
}  // namespace PromoLinks
