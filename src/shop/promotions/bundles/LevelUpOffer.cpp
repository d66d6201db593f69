/*
 * Turns a configured bundle and its promotion into what the card and the panel display. The
 * constructor does all the work: it copies both inputs, picks title and textures by class, then
 * collects the text lines. Later changes to the configuration don't reach an offer that is already
 * built.
 */
#include "shop/promotions/bundles/LevelUpOffer.h"

#include <algorithm>

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "shop/equipment/EquipmentDefRepository.h"

LevelUpOffer::LevelUpOffer(const MobileConfig::LevelUpBundle& bundle, const BundlePromo& offer)
    : bundle(bundle), offer(offer) {
  ChooseLook();
  // Both calls append to `lines`, so this order puts clubs and balls above credits, coins, spins
  // and scratchers.
  ListItems();
  ListAmounts();
}

std::string LevelUpOffer::DiscountText() const {
  return StringTable::GetFormattedString("levelUpPanel.discount", std::to_string(bundle.discountPercentage));
}

void LevelUpOffer::ChooseLook() {
  using Config = MobileConfig::LevelUpBundles;
  struct Look {
    const char* titleKey;
    std::string Config::*card, Config::*header;
  };
  static constexpr Look looks[] = {
      // Indexed by `bundleClass`.
      {"levelUpPanel.bundlecache", &Config::fallbackBundleTexture, &Config::fallbackHeaderTexture},
      {"levelUpPanel.bundlediscount", &Config::bronzeBundleTexture, &Config::bronzeHeaderTexture},
      {"levelUpPanel.bundlevalue", &Config::silverBundleTexture, &Config::silverHeaderTexture},
      {"levelUpPanel.bundlepremium", &Config::goldBundleTexture, &Config::goldHeaderTexture},
      {"levelUpPanel.bundleholiday", &Config::holidayBundleTexture, &Config::holidayHeaderTexture},
  };
  const auto index = std::size_t(bundle.bundleClass);
  // A class beyond the table gets the first look: 7 is not below 5, so index 0 is used. A negative
  // class becomes a huge unsigned index and ends there too.
  const Look& look = looks[index < std::size(looks) ? index : 0];
  // The level-up configuration must be present, as there is no fallback for it here.
  const Config& config = MobileConfigRepository::Vars().levelUpBundles.value();
  titleKey = look.titleKey;
  // The look holds pointers to members, so the table can be constant while the texture names are
  // read from the current configuration.
  cardTexture = config.*look.card;
  headerTexture = config.*look.header;
}

void LevelUpOffer::ListItems() {
  std::vector<std::string> clubSets;
  for (const std::string& id : offer.GrantedItemIds()) {
    if (const auto club = EquipmentDefRepository::Find<ClubDef>(id)) {
      const std::string& set = club->inventoryDisplay.subSetDefId;
      if (set.empty()) lines.push_back(club->Name());
      // Three clubs of one set add a single entry, while a club without a set has its own line.
      if (!set.empty() && std::ranges::count(clubSets, set) == 0) clubSets.push_back(set);
      // The first club in the granted order is featured, and likewise the first ball below.
      if (!featuredClub) featuredClub = club;
    } else if (const auto balls = EquipmentDefRepository::Find<BallSetDef>(id)) {
      lines.push_back(balls->Name());
      if (!featuredBall) featuredBall = balls;
    }
  }
  // Sets are kept apart until now, so they follow the single clubs and the balls.
  lines.insert(lines.end(), clubSets.begin(), clubSets.end());
}

void LevelUpOffer::ListAmounts() {
  const auto add = [this](int amount, const char* format, const char* key) {
    // An amount of 0 gives no line.
    if (amount > 0) lines.push_back(ToText(amount, format) + StringTable::GetString(key));
  };
  add(offer.additionalCredits, "N0", "levelupbundle.credits");
  add(offer.additionalCoins, "N0", "levelupbundle.coins");
  add(offer.additionalSpins, "", "levelupbundle.spins");
  add(offer.additionalScratchers, "", "levelupbundle.scratchers");
}
