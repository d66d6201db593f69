/*
 * Keeps one visit's own copy of the shootout model together with cached leaderboards and items,
 * and derives from them what the screens may offer. The questions about joining, sections and the
 * landing page read either the player's state through PlayerState or the status that the model
 * works out. The breadcrumbs write the same state to the error tracker.
 */
#include "events/shootouts/model/ShootoutsNavSession.h"

#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "services/ErrorTrackingManager.h"

using PlayerStatus = ShootoutPlayerResults::PlayerState::Status;

// Empties the model in place, because the pointer is const; whoever shares the model sees it
// emptied too. The flags that hide progress and failures stay as they are.
void ShootoutsNavSession::Clear() {
  model->Clear();
  leaderboards.clear();
  itemCache.clear();
  initialJoin = false;
}

// The pointer refers to the stored reply, so it must not be kept across SetActiveShootoutData or
// Clear.
const ShootoutPlayerResults::PlayerState* ShootoutsNavSession::PlayerState() const {
  return model->activeShootoutData ? &model->activeShootoutData->shootoutPlayerResults.playerState : nullptr;
}
bool ShootoutsNavSession::IsActiveShootoutJoinable() const {
  using Status = ShootoutData::ShootoutStatus;
  const auto phase = model->GetActivePhase();
  // A phase needs a timer pool, which the model sets together with the reply, so the data below
  // can be read without a test of its own.
  if (!phase) return false;
  const ShootoutData& shootout = model->activeShootoutData->shootout;
  const bool isOn = shootout.status == Status::InProgress || shootout.status == Status::RoundProcessing;
  return isOn && phase->roundNumber == 1 && shootout.isJoinable;  // false once the last day for joining has ended
}
bool ShootoutsNavSession::IsPlayerNeedsToSelectSection() const {
  const auto* player = PlayerState();
  // RetryAvailable is the difference from IsPlayerFirstLaunch: such a player selects a section
  // again but isn't new.
  return !player || player->sectionId.empty() || player->status == PlayerStatus::NotJoined ||
         player->status == PlayerStatus::RetryAvailable;
}
bool ShootoutsNavSession::IsPlayerFirstLaunch() const {
  const auto* player = PlayerState();
  return !player || player->sectionId.empty() || player->status == PlayerStatus::NotJoined;
}
ShootoutsNavSession::LandingViewState ShootoutsNavSession::GetLandingViewState() const {
  const auto* player = PlayerState();
  if (!player) return LandingViewState::Invalid;
  // A round number below 1 gives ViewOnly even if CanPlay is true.
  return player->CanPlay() && player->roundNumber >= 1 ? LandingViewState::Active : LandingViewState::ViewOnly;
}
ShootoutsNavSession::ShootoutMainMenuCalloutAction ShootoutsNavSession::GetShootoutMainMenuCalloutAction() const {
  using Action = ShootoutMainMenuCalloutAction;
  // The other statuses, among them Preview, Downtime and Completed, have no action here and give
  // Invalid.
  switch (GetShootoutPlayerStatus()) {
    case ShootoutPlayerStatus::ActiveRoundNotJoined: return Action::EnterShootout;
    case ShootoutPlayerStatus::ActiveRoundActivePlayer:
    case ShootoutPlayerStatus::ActiveRoundActivePlayerPendingStart: return Action::ContinueShootout;
    case ShootoutPlayerStatus::ActiveRoundComplete: return Action::AllHoleCompletedCheckStatus;
    case ShootoutPlayerStatus::ActiveRoundDisqualifiedPlayer: return Action::Disqualified;
    default: return Action::Invalid;
  }
}
bool ShootoutsNavSession::PlayerLandingPageAvailable() const {
  const ShootoutPlayerStatus status = GetShootoutPlayerStatus();
  return status != ShootoutPlayerStatus::Preview && status != ShootoutPlayerStatus::CantJoin;
}
std::optional<TimeSpan> ShootoutsNavSession::GetTimeToStart(std::int32_t roundNumber) const {
  const auto& pool = model->activeShootoutsTimerPool;
  // Without a pool the time is unknown, which differs from a time of zero.
  return pool ? pool->GetTimeToStart(roundNumber) : std::nullopt;
}

const ShootoutLeaderboardData* ShootoutsNavSession::FindLeaderboard(std::int32_t roundNumber) const {
  return FindFirst(leaderboards, &ShootoutLeaderboardData::roundNumber, roundNumber);
}
void ShootoutsNavSession::ClearLeaderboard(std::int32_t roundNumber) {
  std::erase_if(leaderboards, [&](const auto& leaderboard) { return leaderboard.roundNumber == roundNumber; });
}
// Removes the round's old entry first, which keeps one leaderboard per round. The argument must
// not be an element of the list itself, and pointers into the list must not be used after this
// call.
void ShootoutsNavSession::AddLeaderboard(const ShootoutLeaderboardData& leaderboard) {
  ClearLeaderboard(leaderboard.roundNumber);
  leaderboards.push_back(leaderboard);
}

std::shared_ptr<ItemWrapper> ShootoutsNavSession::FindCachedItem(const std::string& gameItemId) const {
  const auto found = itemCache.find(gameItemId);
  // Null can mean that nothing was cached for the id or that null was cached.
  return found == itemCache.end() ? nullptr : found->second;
}
void ShootoutsNavSession::CacheItem(const std::string& gameItemId, const std::shared_ptr<ItemWrapper>& item) {
  // Assignment replaces an earlier item with the same id, where emplace would keep it.
  itemCache[gameItemId] = item;
}

void ShootoutsNavSession::LeaveShootoutStatusBreadcrumb() const {
  const std::string start = "ShootoutsNavSession::LeaveShootoutStatusBreadcrumb ";
  // Missing data gets a message of its own, so a breadcrumb can also be left before the shootout
  // is loaded.
  if (!model->activeShootoutData) {
    return ErrorTrackingManager::LeaveBreadcrumb(start + "- No active shootout data or player state");
  }
  const ShootoutData& shootout = model->activeShootoutData->shootout;
  ErrorTrackingManager::LeaveBreadcrumb(start + Format("name:{0} round:{1} cycle:{2} isJoinable:{3} status:{4}",
                                                       {shootout.name, shootout.currentRound, shootout.currentCycle,
                                                        int(shootout.isJoinable), NameOf(shootout.status)}));
}
void ShootoutsNavSession::LeavePlayerStatusBreadcrumb() const {
  const std::string start = "ShootoutsNavSession::LeavePlayerStatusBreadcrumb ";
  const auto* player = PlayerState();
  // Null here means that no reply is loaded. A player who hasn't joined still has a state, which
  // is written in full.
  if (!player) return ErrorTrackingManager::LeaveBreadcrumb(start + "- No active shootout data or player state");
  ErrorTrackingManager::LeaveBreadcrumb(
      start + Format("status:{0} round:{1} cycle:{2} sectionId:{3} holesPlayedCount:{4} holesToPlayCount:{5} "
                     "blocksAvailable:{6}",
                     {NameOf(player->status), player->roundNumber, player->roundCycle, player->sectionId,
                      player->holesPlayedCount, player->holesToPlayCount, player->blocksAvailable}));
}
