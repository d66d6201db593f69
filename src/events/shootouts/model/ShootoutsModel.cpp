/*
 * Holds what has been loaded about a shootout and answers questions about the player's section,
 * round and status. SetActiveShootoutData stores the reply and builds the timer pool from it, so
 * through these methods both are present or absent together. Lookups go from the player's state to
 * the section, and from there by name to the risk pool or the prizes, with null when a step finds
 * nothing. Returned pointers refer to the model's own members and last only until these are
 * replaced or cleared.
 */
#include "events/shootouts/model/ShootoutsModel.h"

#include "events/shootouts/model/ShootoutsLogic.h"

using Phase = ShootoutsModel::Phase;

void ShootoutsModel::SetActiveShootoutData(const GetShootoutResponse& reply) {
  activeShootoutData = reply;
  activeShootoutTheme = ShootoutsLogic::GetTheme(reply.shootout);
  activeShootoutsTimerPool = std::make_shared<ShootoutsTimerPool>(reply);
  // Counts replies, not differences: the version also rises when the same data arrives again, and
  // clearing raises it rather than resetting it.
  ++activeShootoutDataVersion;
}
void ShootoutsModel::ClearActiveShootoutData() {
  activeShootoutData.reset();
  activeShootoutsTimerPool.reset();
  activeShootoutTheme.clear();
  ++activeShootoutDataVersion;
}
void ShootoutsModel::Clear() {
  ClearActiveShootoutData();
  activeShootoutId.clear();
  riskPools.reset();
  shootouts.clear();
  prizeDistributions.reset();
  activeShootoutSectionBallPrize.reset();
}

void ShootoutsModel::SetRiskPools(const std::vector<RiskPool>& pools) {
  // An empty list still creates the map, so "loaded but empty" differs from "not loaded". If a
  // name occurs twice, the first pool stays, because emplace doesn't overwrite.
  riskPools.emplace();
  for (const RiskPool& pool : pools) riskPools->emplace(pool.name, pool);
}
void ShootoutsModel::SetShootoutPrizes(const std::vector<Distribution>& distributions) {
  prizeDistributions.emplace();
  for (const Distribution& distribution : distributions) prizeDistributions->emplace(distribution.id, distribution);
}

DateTime ShootoutsModel::GetActiveShootoutDataTime() const {
  // Without data the earliest time is returned, so UpdateShootoutsModel lets a loaded model
  // replace an unloaded one.
  return activeShootoutData ? activeShootoutData->utcReference : DateTime::Earliest();
}
std::optional<Phase> ShootoutsModel::GetActivePhase() const {
  const Phase* phase = activeShootoutsTimerPool ? activeShootoutsTimerPool->GetActivePhase() : nullptr;
  // Copies the phase, so that the result stays valid after the pool has been replaced.
  return phase ? std::optional(*phase) : std::nullopt;
}

const ShootoutData::Section* ShootoutsModel::ActiveShootoutSectionData() const {
  if (!activeShootoutData) return nullptr;
  const std::string& id = activeShootoutData->shootoutPlayerResults.playerState.sectionId;
  const auto& sections = activeShootoutData->shootout.sections;
  const auto found = std::ranges::find(sections, id, &ShootoutData::Section::id);
  // An empty id means that the player has no section, so it must not match a section even if that
  // section's id were empty too.
  return id.empty() || found == sections.end() ? nullptr : &*found;
}
const ShootoutData::Round* ShootoutsModel::FindRound(std::int32_t roundNumber) const {
  const auto* section = ActiveShootoutSectionData();
  return section ? section->FindRound(roundNumber) : nullptr;
}
const ShootoutData::Round* ShootoutsModel::FindPlayerRound() const {
  return activeShootoutData ? FindRound(activeShootoutData->shootoutPlayerResults.playerState.roundNumber) : nullptr;
}
std::optional<ShootoutData::Round::RoundState> ShootoutsModel::GetRoundState(std::int32_t roundNumber) const {
  using State = ShootoutData::Round::RoundState;
  if (!activeShootoutsTimerPool || !FindRound(roundNumber)) return std::nullopt;
  const Phase now = GetActivePhase().value_or(Phase());
  // In round 2, round 3 is Next, round 4 is Future and round 1 is Ended. Round 2 itself is Started
  // until its phase counts as ended.
  if (now.roundNumber < roundNumber) return roundNumber == now.roundNumber + 1 ? State::Next : State::Future;
  return now.EndedOrEndedProcessing() || roundNumber < now.roundNumber ? State::Ended : State::Started;
}

// Null means either that the map isn't loaded or that the name is unknown. The transparent
// comparison of ByName allows a search by string_view without making a string.
template <class T>
static const T* FindNamed(const std::optional<ShootoutsModel::ByName<T>>& values, std::string_view name) {
  if (!values) return nullptr;
  const auto found = values->find(name);
  return found == values->end() ? nullptr : &found->second;
}
const RiskPool* ShootoutsModel::FindRiskPool(const ShootoutData::Section& section) const {
  return FindNamed(riskPools, section.riskPool);
}
const RiskPool* ShootoutsModel::FindActiveShootoutSectionRiskPool() const {
  const auto* section = ActiveShootoutSectionData();
  return section ? FindRiskPool(*section) : nullptr;
}
const ShootoutsModel::Distribution* ShootoutsModel::FindDistribution(const ShootoutData::Section& section) const {
  return FindNamed(prizeDistributions, section.prizeDistributionId);
}
const ShootoutsModel::Distribution* ShootoutsModel::FindActiveShootoutSectionDistribution() const {
  const auto* section = ActiveShootoutSectionData();
  return section ? FindDistribution(*section) : nullptr;
}
bool ShootoutsModel::IsOutdated() const {
  // Looks for timer events between the time of the data and now, so the answer can turn true by
  // the clock alone. Without a pool it is false.
  return activeShootoutsTimerPool &&
         !activeShootoutsTimerPool->GetTimerEvents(GetActiveShootoutDataTime(), DateTime::UtcNow()).empty();
}
std::optional<Color> ShootoutsModel::FindDynamicColor(std::string_view key) const {
  const Color* color = FindNamed(dynamicColors, key);
  return color ? std::optional(*color) : std::nullopt;
}
std::string ShootoutsModel::ActiveShootoutSectionBallPrizeId() const {
  const auto* distribution = FindActiveShootoutSectionDistribution();
  return distribution ? distribution->prizeBallId : "";
}

// ---- Player status. The first matching rule decides.
static ShootoutsModel::ShootoutPlayerStatus StatusInRound(ShootoutPlayerResults::PlayerState::Status status) {
  using Player = ShootoutPlayerResults::PlayerState::Status;
  using Status = ShootoutsModel::ShootoutPlayerStatus;
  // PendingStart counts as an active player, and RetryAvailable as not joined. A status that isn't
  // listed gives Invalid.
  switch (status) {
    case Player::NotJoined:
    case Player::RetryAvailable: return Status::ActiveRoundNotJoined;
    case Player::PendingStart:
    case Player::Active: return Status::ActiveRoundActivePlayer;
    case Player::PendingNextRound: return Status::ActiveRoundActivePlayerPendingNextRound;
    case Player::PendingRoundComplete: return Status::ActiveRoundComplete;
    case Player::Disqualified: return Status::ActiveRoundDisqualifiedPlayer;
    default: return Status::Invalid;
  }
}
ShootoutsModel::ShootoutPlayerStatus ShootoutsModel::GetShootoutPlayerStatus() const {
  using Status = ShootoutPlayerStatus;
  using Player = ShootoutPlayerResults::PlayerState::Status;
  using Whole = ShootoutData::ShootoutStatus;
  if (!activeShootoutData || !activeShootoutsTimerPool) return Status::Invalid;
  const ShootoutData& shootout = activeShootoutData->shootout;
  const auto& player = activeShootoutData->shootoutPlayerResults.playerState;
  const Phase now = GetActivePhase().value_or(Phase());
  const bool isAhead = shootout.currentRound < player.roundNumber;
  if (shootout.status == Whole::Open) return now.type == Phase::Type::Preview ? Status::Preview : Status::Invalid;
  // Stands before the test for Complete, so a player who hasn't joined gets CantJoin even after
  // the shootout is complete, if joining is closed and round 2 or later has come.
  if (!shootout.isJoinable && now.roundNumber >= 2 && player.status == Player::NotJoined) return Status::CantJoin;
  if (shootout.status == Whole::Complete) return Status::Completed;
  // Must come before the rule for processing: with current round 1 and player round 2, a player
  // waiting for round 2 would otherwise get Downtime while round 1 is processed.
  if (isAhead && player.status == Player::PendingNextRound) return Status::ActiveRoundActivePlayerPendingNextRound;
  if (shootout.status == Whole::RoundProcessing) return isAhead ? Status::Downtime : Status::EndedRoundProcessing;
  return StatusInRound(player.status);
}
