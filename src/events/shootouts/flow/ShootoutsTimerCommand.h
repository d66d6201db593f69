#pragma once
#include "core/text/SteadyTime.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

// Runs beside a screen. Calls the handler for the events of the shootout's schedule, and once an hour.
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
