/*
 * Gives the promotion and bonus menu commands bodies that make no offer, so that callers can
 * create and run them like other commands. Create passes on the parent and, for the bundles, the
 * anchor and name. RunInternal then leads to NotBuilt or NotBuiltFeature with the name of the
 * feature.
 */
#include "core/NotBuilt.h"
#include "menu/links/NotBuiltFeature.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/PromosMenuBillboardCommand.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/promotions/bundles/LevelUpBundleBillboardCommand.h"
#include "shop/promotions/bundles/PromoBundleBillboardCommand.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

// The co_return makes this a coroutine, so the RunInternal methods below can return its Routine
// without being coroutines themselves.
static Routine NoOfferYet() {
  NotBuilt("promotions");
  co_return;
}

void PromoManager::Create() { NotBuilt("promotions"); }
void PromoManager::RefreshPromotions(bool) {}
// An empty optional tells the caller that no promotion is active, whatever the place.
std::optional<ActiveDepositPromoData> PromoManager::GetActivePromotion(ActiveDepositPromoData::Location) { return {}; }

// Only the parent is used; the anchor, place and name have no effect here.
Ref<PromosMenuBillboardCommand> PromosMenuBillboardCommand::Create(BaseCommand* parent, GameObject*, Location,
                                                                   const std::string&) {
  return TypedBaseCommand::Create(parent);
}
Routine PromosMenuBillboardCommand::RunInternal() { return NoOfferYet(); }

// The class declares this method, so it needs a body even with nothing to release.
void OfferBillboardCommand::Destroyed() {}
Ref<LevelUpBundleBillboardCommand> LevelUpBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor) {
  return Create(parent, anchor, "");
}
Ref<LevelUpBundleBillboardCommand> LevelUpBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor,
                                                                         const std::string& name) {
  return Make<LevelUpBundleBillboardCommand>(parent, anchor, name);
}
Routine LevelUpBundleBillboardCommand::RunInternal() { return NoOfferYet(); }
Ref<PromoBundleBillboardCommand> PromoBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor,
                                                                     const std::string& name) {
  return Make<PromoBundleBillboardCommand>(parent, anchor, name);
}
Routine PromoBundleBillboardCommand::RunInternal() { return NoOfferYet(); }

Ref<TieredSpenderManagerCommand> TieredSpenderManagerCommand::Create(BaseCommand* parent) {
  return TypedBaseCommand::Create(parent);
}
Routine TieredSpenderManagerCommand::RunInternal() { return NoOfferYet(); }
void TieredSpenderManagerCommand::Destroyed() {}

Ref<BonusMenuCommand> BonusMenuCommand::Create(BaseCommand* parent, const BonusMenuDeepLink&) {
  return TypedBaseCommand::Create(parent);
}
Routine BonusMenuCommand::RunInternal() { return NotBuiltFeature(Ref<BaseCommand>(this), "the bonus menu"); }
void BonusMenuCommand::Destroyed() {}
