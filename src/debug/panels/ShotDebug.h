#pragma once
#include "engine/object/Component.h"

class BasePanel;
class SetupShotCommand;

// Adds a test panel to the shot setup. The M key or a third finger shows and hides the panel; its state is kept for the
// next shot.
class ShotDebug final : public Component {
 public:
  static void AddTo(SetupShotCommand& setup);

 private:
  void Created() override;
  void Update() override;
  void Destroyed() override;
  void Open();
  void Close();

  Weak<SetupShotCommand> setup;
  Ref<BasePanel> debugPanel;
};
