#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class FTEFirstShotPanel;
class FTEMarbrookPanel;
class SetupShotCommand;
struct ShotParameters;
struct SwingMeterParameters;

// Teaches the power of a putt. The command runs until it is destroyed, after the putt.
class FTETakePuttCommand final : public TypedBaseCommand<FTETakePuttCommand> {
 public:
  static Ref<FTETakePuttCommand> Create(BaseCommand* parent, SetupShotCommand* setup, FTEMarbrookPanel* coach,
                                        const Vector3& aim);
  void SetupShot();  // call after `Run`
  void Reset();

 private:
  void OnRun() override;
  void Destroyed() override;
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void OnShotUpdate(const ShotParameters& shot, int flags);

  Weak<SetupShotCommand> setupShotCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
  Ref<FTEFirstShotPanel> firstShotPanel;
  std::shared_ptr<ShotParameters> shotParameters;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  Vector3 finalAimPosition{0};
};
