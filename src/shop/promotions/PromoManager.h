#pragma once
#include <optional>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "shop/promotions/ActiveDepositPromoData.h"

// Keeps the active deposit promotions. Reloads them every few minutes, and when the player's data changes.
namespace PromoManager {
void Create();  // call first: without it there are no promotions
void RefreshPromotions(bool skipRefreshTimeValidation = false);
void PauseRefresh(bool pause);  // refreshes requested during the pause run afterwards

std::optional<ActiveDepositPromoData> GetActivePromotion(ActiveDepositPromoData::Location location);  // the first
inline std::optional<ActiveDepositPromoData> GetActiveMainMenuPromotion() {
  return GetActivePromotion(ActiveDepositPromoData::Location::MainMenu);
}
inline std::optional<ActiveDepositPromoData> GetActivePurchasePagePromotion() {
  return GetActivePromotion(ActiveDepositPromoData::Location::PurchasePages);
}

inline ProcessWide<Event<void()>> OnPromoUpdate;  // raised after every refresh, even without changes
}  // namespace PromoManager
