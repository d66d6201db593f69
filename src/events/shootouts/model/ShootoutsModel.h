#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/draw/Color.h"
#include "events/shootouts/model/ShootoutsTimerPool.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/events/GetShootoutPrizesRequest.h"
#include "net/api/events/GetShootoutRequest.h"

struct Item;

// Data of the shootout that the player takes part in or may join. Members are empty until they are loaded. Copies are
// independent of each other.
struct ShootoutsModel {
  template <class T>
  using ByName = std::map<std::string, T, std::less<>>;
  using Phase = ShootoutsTimerPool::Phase;
  using Distribution = ShootoutPrizeDistribution;
  NESTED_ENUM(ShootoutPlayerStatus, Invalid = -1, Preview, EndedRoundProcessing, Downtime, ActiveRoundNotJoined,
              ActiveRoundActivePlayer, ActiveRoundActivePlayerPendingStart, ActiveRoundComplete,
              ActiveRoundDisqualifiedPlayer, ActiveRoundActivePlayerPendingNextRound, Completed, CantJoin, Count)

  std::string activeShootoutId;
  std::string activeShootoutTheme;
  std::optional<ByName<Color>> dynamicColors;  // of the theme
  std::optional<GetShootoutResponse> activeShootoutData;
  std::shared_ptr<const ShootoutsTimerPool> activeShootoutsTimerPool;
  std::int32_t activeShootoutDataVersion = 0;  // changes with the two members above
  std::optional<ByName<RiskPool>> riskPools;
  std::vector<ShootoutData> shootouts;  // currently offered
  std::optional<ByName<Distribution>> prizeDistributions;
  std::shared_ptr<Item> activeShootoutSectionBallPrize;
  DateTime referenceTime = DateTime::UtcNow();

  void SetActiveShootoutData(const GetShootoutResponse& reply);
  void ClearActiveShootoutData();
  void Clear();  // all but the colours
  void SetRiskPools(const std::vector<RiskPool>& pools);
  void SetShootoutPrizes(const std::vector<Distribution>& distributions);

  DateTime GetActiveShootoutDataTime() const;
  bool IsOutdated() const;  // a round has begun or ended since the shootout was loaded
  std::optional<Color> FindDynamicColor(std::string_view key) const;
  std::optional<Phase> GetActivePhase() const;
  // For the player's level: null or empty until the player has joined.
  const ShootoutData::Section* ActiveShootoutSectionData() const;
  const ShootoutData::Round* FindRound(std::int32_t roundNumber) const;
  const ShootoutData::Round* FindPlayerRound() const;
  std::optional<ShootoutData::Round::RoundState> GetRoundState(std::int32_t roundNumber) const;
  const RiskPool* FindActiveShootoutSectionRiskPool() const;
  const RiskPool* FindRiskPool(const ShootoutData::Section& section) const;
  const Distribution* FindActiveShootoutSectionDistribution() const;
  const Distribution* FindDistribution(const ShootoutData::Section& section) const;
  std::string ActiveShootoutSectionBallPrizeId() const;

  ShootoutPlayerStatus GetShootoutPlayerStatus() const;
};
using ShootoutsModelPtr = std::shared_ptr<ShootoutsModel>;
