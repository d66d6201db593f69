#pragma once
#include "events/shootouts/model/ShootoutsModel.h"
#include "net/records/ShootoutLeaderboardData.h"

struct ItemWrapper;

// Data shared by the screens during one visit to a shootout: its model and cached replies.
struct ShootoutsNavSession : Object {
  enum class LandingViewState { Invalid, Active, ViewOnly };
  enum class ShootoutMainMenuCalloutAction {
    Invalid = 1,
    EnterShootout,
    ContinueShootout,
    AllHoleCompletedCheckStatus,
    Disqualified,
    RoundProcessing
  };
  using ShootoutPlayerStatus = ShootoutsModel::ShootoutPlayerStatus;

  explicit ShootoutsNavSession(const ShootoutsModel& copied) : model(std::make_shared<ShootoutsModel>(copied)) {
    model->activeShootoutDataVersion = 0;
    model->referenceTime = DateTime::UtcNow();
  }

  const ShootoutsModelPtr model;  // may outlive the session
  bool initialJoin = false;       // the player has just joined for the first time
  // Set by background flows, such as a card on the home screen.
  bool hidesProgress = false, hidesFailures = false;
  void Clear();

  bool IsActiveShootoutJoinable() const;
  bool IsPlayerNeedsToSelectSection() const;
  bool IsPlayerFirstLaunch() const;
  LandingViewState GetLandingViewState() const;
  ShootoutPlayerStatus GetShootoutPlayerStatus() const { return model->GetShootoutPlayerStatus(); }
  ShootoutMainMenuCalloutAction GetShootoutMainMenuCalloutAction() const;
  bool PlayerLandingPageAvailable() const;
  std::optional<TimeSpan> GetTimeToStart(std::int32_t roundNumber) const;

  // One leaderboard for each round
  const ShootoutLeaderboardData* FindLeaderboard(std::int32_t roundNumber) const;
  void ClearLeaderboard(std::int32_t roundNumber);
  void AddLeaderboard(const ShootoutLeaderboardData& leaderboard);

  std::shared_ptr<ItemWrapper> FindCachedItem(const std::string& gameItemId) const;
  void CacheItem(const std::string& gameItemId, const std::shared_ptr<ItemWrapper>& item);

  // For error reports
  void LeaveShootoutStatusBreadcrumb() const;
  void LeavePlayerStatusBreadcrumb() const;

 private:
  const ShootoutPlayerResults::PlayerState* PlayerState() const;

  std::vector<ShootoutLeaderboardData> leaderboards;
  ShootoutsModel::ByName<std::shared_ptr<ItemWrapper>> itemCache;
};
