#pragma once
#include "core/text/SteadyTime.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

// Runs beside a screen and tells it what the schedule brings, and once an hour that time has passed.
class ShootoutsTimerCommand final : public ShootoutsBaseCommand {
 public:
  using OnTimerEvent = std::function<void(const std::vector<ShootoutsTimerEvent>& due)>;

  void Init(OnTimerEvent handler) { onTimerEvent = std::move(handler); }
  void Kill() { kill = true; }

 private:
  Routine RunShootoutsCommand() override;
  void Step();

  static constexpr double periodicIntervalSeconds = 3600;

  OnTimerEvent onTimerEvent;
  bool kill = false;
  std::int32_t activeShootoutDataVersion = -1;
  std::shared_ptr<const ShootoutsTimerPool> shootoutsTimerPool;
  DateTime timeStamp;
  SteadyTime periodicTimeStamp;
};
