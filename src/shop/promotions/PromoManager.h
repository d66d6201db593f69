#pragma once
#include <optional>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "shop/promotions/ActiveDepositPromoData.h"

// Keeps the deposit promotions that are on now. It asks the store again every few minutes, and when the player changes.
namespace PromoManager {
void Create();  // once; until then there are none
void RefreshPromotions(bool skipRefreshTimeValidation = false);
void PauseRefresh(bool pause);  // a refresh that is asked for meanwhile follows the pause

std::optional<ActiveDepositPromoData> GetActivePromotion(ActiveDepositPromoData::Location location);  // the first
inline std::optional<ActiveDepositPromoData> GetActiveMainMenuPromotion() {
  return GetActivePromotion(ActiveDepositPromoData::Location::MainMenu);
}
inline std::optional<ActiveDepositPromoData> GetActivePurchasePagePromotion() {
  return GetActivePromotion(ActiveDepositPromoData::Location::PurchasePages);
}

inline ProcessWide<Event<void()>> OnPromoUpdate;  // after every refresh, whatever it brought
}  // namespace PromoManager
