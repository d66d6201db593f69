/*
 * Implements the parts of a player's record that need the full item types, and answers questions
 * about its possessions. The shot counters live in the power-up items themselves, so their getters
 * and setters first search the list for the item with the right benefit.
 */
#include "state/player/Player.h"

#include <algorithm>

#include "clubs/CCEventSeasonStats.h"
#include "core/strings/LanguageId.h"
#include "engine/data/FindFirst.h"
#include "events/TurfWarTables.h"
#include "shop/gear/PowerUpItem.h"

// The constructors, assignment and destructor are defined here because the header only declares
// the element types of several vectors, which must be complete at this point.
Player::Player() : prefferedLanguage(LanguageId::English) {}
Player::Player(const Player& other) = default;
Player& Player::operator=(const Player& other) = default;
Player::~Player() = default;

const std::string& Player::DisplayImageUrl() const {
  // An uploaded picture wins over the Facebook one, which in turn wins over any other mobile
  // image.
  return HasCustomImage() || facebookProfileUrl.empty() ? mobileImageUrl : facebookProfileUrl;
}

bool Player::OwnsClub(std::string_view clubId) const {
  return std::any_of(clubItems.begin(), clubItems.end(), [&](const ClubItem& club) { return club.id == clubId; });
}

using Benefit = PowerUpDef::BenefitType;

template <class Items>
static auto* FindPowerUp(Items& items, Benefit benefit) {
  return FindFirst(items, [&](const PowerUpItem& item) {
    const auto def = item.Def();
    // Items without a definition are skipped.
    return def && def->powerUpParams.benefitType == benefit;
  });
}
const PowerUpItem* Player::GetPowerUpItemByBenefitType(Benefit benefit) const {
  return FindPowerUp(powerUpItems, benefit);
}

static std::int32_t ShotsLeft(const Player& player, Benefit aid) {
  const PowerUpItem* item = player.GetPowerUpItemByBenefitType(aid);
  // A missing item and an unset count both read as 0.
  return item ? item->shotsLeft.value_or(0) : 0;
}
static void SetShotsLeft(Player& player, Benefit aid, std::int32_t count) {
  // Without such an item the count is dropped; no item is created.
  if (PowerUpItem* item = FindPowerUp(player.powerUpItems, aid)) item->shotsLeft = count;
}
std::int32_t Player::RuvizuDidShotsLeft() const { return ShotsLeft(*this, Benefit::RuvizuDid); }
void Player::SetRuvizuDidShotsLeft(std::int32_t count) { SetShotsLeft(*this, Benefit::RuvizuDid, count); }
std::int32_t Player::DoraVezShotsLeft() const { return ShotsLeft(*this, Benefit::DoraVez); }
void Player::SetDoraVezShotsLeft(std::int32_t count) { SetShotsLeft(*this, Benefit::DoraVez, count); }
