#pragma once
#include "engine/object/Component.h"

class BasePanel;
class SetupShotCommand;

// Opens the shot's test panel while a shot is set up: the M key or a third finger shows it and takes it away. Who had
// it open finds it again at the next shot.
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
