/*
 * Holds what one player carries through a game and answers questions about it by searching the
 * clubs, holes and power-ups in order. The power-up getters and setters share one search by
 * benefit type, so both work on the same item.
 */
#include "state/game/session/PlayerGameSession.h"

#include <algorithm>

#include "engine/data/FindFirst.h"
#include "net/records/NextShotPotential.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/PowerUpItem.h"
#include "state/player/Player.h"

namespace {
using Benefit = PowerUpDef::BenefitType;

// A template so that const getters get a const pointer and setters a mutable one. If several items
// share a benefit, the first counts; items without a definition are skipped.
template <class Items>
auto* FindPowerUp(Items& items, Benefit type) {
  return FindFirst(items, [type](const PowerUpItem& item) {
    const auto def = item.Def();
    return def && def->powerUpParams.benefitType == type;
  });
}

// A missing item and an unset count both read as 0.
std::int32_t ShotsLeftOf(const PowerUpItem* item) { return item ? item->shotsLeft.value_or(0) : 0; }

void SetShotsLeftOf(PowerUpItem* item, std::int32_t count) {
  if (item) item->shotsLeft = count;
}
}  // namespace

PlayerGameSession::PlayerGameSession(std::shared_ptr<Player> player)
    : player(std::move(player)),
      shotParameters(std::make_shared<ShotParameters>()),
      swingMeterParameters(std::make_shared<SwingMeterParameters>()),
      resultStatus(NextShotPotential::PuttToWin) {}
// Defined here because the header only declares PowerUpItem, and destroying a vector of them needs
// the full type.
PlayerGameSession::~PlayerGameSession() = default;

// The result points into `equippedClubs`, so it must not be kept across changes to that vector.
const ClubItem* PlayerGameSession::GetClubOfType(std::string_view clubType) const {
  for (const ClubItem& club : equippedClubs) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    if (def && def->type == clubType) return &club;
  }
  return nullptr;
}

std::shared_ptr<ShotResult> PlayerGameSession::GetLastShotResult() const {
  // Goes backwards because later holes may have no shots yet. With 4, 3 and 0 shots on three
  // holes, the result is the third shot of the second hole.
  for (auto hole = holeSessions.rbegin(); hole != holeSessions.rend(); ++hole) {
    if (auto shot = hole->GetLastShotResult()) return shot;
  }
  return nullptr;
}

// A hole marked complete without any shot still counts as unfinished. The dormie check relies on
// this number.
int PlayerGameSession::GetNumberOfUnfinishedHoles() const {
  return int(std::ranges::count_if(
      holeSessions, [](const PlayerHoleSession& hole) { return !hole.isComplete || hole.shotResults.empty(); }));
}

const PowerUpItem* PlayerGameSession::GetPowerUpItemByBenefitType(Benefit type) const {
  return FindPowerUp(powerUpItems, type);
}

std::int32_t PlayerGameSession::DoraVezShotsLeft() const {
  return ShotsLeftOf(FindPowerUp(powerUpItems, Benefit::DoraVez));
}

void PlayerGameSession::SetDoraVezShotsLeft(std::int32_t count) {
  SetShotsLeftOf(FindPowerUp(powerUpItems, Benefit::DoraVez), count);
}

std::int32_t PlayerGameSession::RuvizuDidShotsLeft() const {
  return ShotsLeftOf(FindPowerUp(powerUpItems, Benefit::RuvizuDid));
}

void PlayerGameSession::SetRuvizuDidShotsLeft(std::int32_t count) {
  SetShotsLeftOf(FindPowerUp(powerUpItems, Benefit::RuvizuDid), count);
}
