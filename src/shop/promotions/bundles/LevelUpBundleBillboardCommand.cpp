/*
 * Chooses a bundle for the player and shows it as a billboard card with a purchase panel.
 * RunInternal picks the bundle by recent level-up or holiday, finds its offer in BundleRepository
 * and compares it with the player's inventory, all before a card is created. If no offer is left,
 * it ends without showing anything. Otherwise InitializePanels builds the card and panel, and the
 * card loop runs while LoadBrands fetches the brand names alongside.
 */
#include "shop/promotions/bundles/LevelUpBundleBillboardCommand.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "net/api/catalogue/GetBrandsRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "services/EventLogic.h"
#include "shop/promotions/bundles/BundleRepository.h"
#include "shop/promotions/bundles/LevelUpBundleEntries.h"
#include "shop/promotions/bundles/LevelUpOffer.h"
#include "state/player/PlayerLogic.h"

using MobileConfig::LevelUpBundle;
using MobileConfig::LevelUpBundles;

Ref<LevelUpBundleBillboardCommand> LevelUpBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor) {
  return Make<LevelUpBundleBillboardCommand>(parent, anchor, "BillboardObject");
}
Ref<LevelUpBundleBillboardCommand> LevelUpBundleBillboardCommand::Create(BaseCommand* parent, GameObject* anchor,
                                                                         const std::string& gameObjectName) {
  // Same card, but its clicks are logged with a different source.
  const auto command = Make<LevelUpBundleBillboardCommand>(parent, anchor, gameObjectName);
  command->source = "MyOffersCard";
  return command;
}

// Empty unless the window is still open.
static std::optional<DateTime> EndOfLevelUpWindow(const LevelUpBundles& config) {
  const auto lastLevelUp = PlayerPrefsHelper::GetDateTime(PlayerPrefsKey::LastLevelUpTime);
  if (!lastLevelUp) return std::nullopt;
  // With a limit of 48 hours, a level-up at 10:00 keeps the window open until just before 10:00
  // two days later.
  const DateTime end = *lastLevelUp + TimeSpan::FromHours(config.timeLimitHours);
  return DateTime::UtcNow() < end ? std::optional(end) : std::nullopt;
}

// The bundle for a new level comes before the holiday one, as long as none was bought at this
// level: a player at level 5 whose last purchase was at level 4 gets the level bundle. Null means
// that there is nothing to offer.
static const LevelUpBundle* ChooseBundle(const LevelUpBundles& config, bool hasJustLevelledUp) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  const DateTime now = DateTime::UtcNow();
  const bool isHoliday = config.holidayPromoStartDate < now && now < config.holidayPromoEndDate;
  if (!hasJustLevelledUp && !isHoliday) return nullptr;
  const bool isForLevel = hasJustLevelledUp && player.lastLevelUpBundleBought < player.level;
  return isForLevel ? config.GetBundleForLevel(player.level) : config.GetHolidayBundleForLevel(player.level);
}

// The configuration only names a bundle by its id, and the store's reply has its contents. Empty
// if either is missing.
static std::optional<LevelUpOffer> FindOfferOf(const LevelUpBundle* bundle) {
  const auto offer = bundle ? BundleRepository::FindOffer(bundle->bundleId) : std::nullopt;
  return offer ? std::optional(LevelUpOffer(*bundle, *offer)) : std::nullopt;
}

// One owned club is enough to rule the offer out. Only clubs are compared, so owned balls don't
// count.
static bool HoldsOwnedClub(const BundlePromo& offer, const GetInventoryResponse& inventory) {
  return std::ranges::any_of(offer.GrantedItemIds(), [&](const std::string& id) {
    return std::ranges::count(inventory.clubItems, id, &ClubItemData::clubId) > 0;
  });
}

Routine LevelUpBundleBillboardCommand::RunInternal() {
  if (!MobileConfigRepository::Vars().levelUpBundles) co_return;
  // A copy, because it is still needed after the wait for the inventory.
  const LevelUpBundles config = *MobileConfigRepository::Vars().levelUpBundles;
  // Worked out once, so that the choice, the fallback and the timer agree even if the window
  // closes during the request.
  const auto levelUpEnd = EndOfLevelUpWindow(config);
  std::optional<LevelUpOffer> shown = FindOfferOf(ChooseBundle(config, levelUpEnd.has_value()));
  if (!shown) co_return;

  const auto inventory = New<GetInventoryRequest>();
  if (!co_await Send(this, inventory, inSilence)) co_return;  // silent: nothing may cover the home screen
  if (HoldsOwnedClub(shown->offer, *inventory->response)) {
    // The fallback replaces a bundle only within the level-up window. Outside it, an owned club
    // means no card at all. The fallback itself isn't compared with the inventory.
    shown = levelUpEnd ? FindOfferOf(config.GetFallbackBundle()) : std::nullopt;
  }
  // The anchor is checked after the wait, since it may have gone in the meantime.
  if (!shown || !anchor) co_return;

  InitializePanels(*shown);
  // The brands are read from the featured club and ball, so both must exist.
  if (shown->bundle.bundleId != config.fallbackBundleId && shown->HasFeaturedItems()) {
    StartRoutine(LoadBrands(shown->featuredClub->zazUrazData.brand, shown->featuredBall->zazUrazData.brand));
  }
  // Without an open level-up window the bundle can only be a holiday one, so the timer runs to the
  // end of the holidays.
  StartTimer(levelUpEnd.value_or(config.holidayPromoEndDate));
  OnUIAdded.Raise();
  co_await RunCardLoop();
}

void LevelUpBundleBillboardCommand::InitializePanels(const LevelUpOffer& offer) {
  // Kept for OnCardClicked, which has no access to the offer.
  offerId = offer.offer.code;
  offerPrice = offer.offer.price;
  auto* entry = PartOf<LevelUpBundleHomeBillboardEntry>(AddCard("TopHomeBillboardLevelUp"));
  entry->Init(offer);
  card = Ref<TopHomeMenuBillboard>(entry);
  detailPanel = CreateLevelUpBundlePurchasePanel();
  detailPanel->Init(offer);
  AddPanel(detailPanel);
}

void LevelUpBundleBillboardCommand::OnCardClicked() {
  EventLogic::LogPromoBundleEvent("ViewPromoBundle", offerId, source, offerPrice);
}

// The codes are passed by value, because the routine runs on after the caller's offer may be gone.
Routine LevelUpBundleBillboardCommand::LoadBrands(std::string clubBrand, std::string ballBrand) {
  const auto request = New<GetBrandsRequest>();
  if (!co_await Send(this, request, inSilence) || !request->response) {
    // A failure ends the whole command, not just the brand names. The state check avoids a second
    // exit if it is already closing.
    if (GetState() < State::Exited) Exit();
    co_return;
  }
  const auto nameOf = [&](const std::string& code) {
    const auto brand = std::ranges::find(*request->response, code, &Brand::brandCode);
    // A code that isn't in the reply gives an empty name.
    return brand == request->response->end() ? "" : brand->name;
  };
  detailPanel->ShowBrands(nameOf(clubBrand), nameOf(ballBrand));
}
