#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "tutorial/training/coach/MarbrookLogic.h"

class FTEFirstShotPanel;
class FTEMarbrookPanel;
class FTESwingExampleAnimationPanel;
class SetupShotCommand;
struct ShotParameters;
struct SwingMeterParameters;

// Teaches one swing, on the shot that is being set up. The command runs until it is destroyed, after the shot.
class FTEHowToSwingCommand final : public TypedBaseCommand<FTEHowToSwingCommand> {
 public:
  static Ref<FTEHowToSwingCommand> Create(BaseCommand* parent, SetupShotCommand* setup, FTEMarbrookPanel* coach);
  // The same lesson with less help.
  static Ref<FTEHowToSwingCommand> CreateSecondShot(BaseCommand* parent, SetupShotCommand* setup,
                                                    FTEMarbrookPanel* coach);

 private:
  void OnRun() override;
  void Destroyed() override;
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void OnShotUpdate(const ShotParameters& shot, int flags);
  void OnStateChange(SwingMeterPanel::SwingMeterState state);
  void Begin();
  void Advise(const MarbrookLogic::MarbrookAdivse& advice);

  Weak<SetupShotCommand> setupShotCommand;
  Weak<FTEMarbrookPanel> marbrookPanel;
  Ref<FTEFirstShotPanel> firstShotPanel;
  Ref<FTESwingExampleAnimationPanel> swingExamplePanel;  // only for the first shot
  std::shared_ptr<ShotParameters> shotParameters;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  bool isSecondShot = false;
};
