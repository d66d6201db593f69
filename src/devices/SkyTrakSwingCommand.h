#pragma once
#include "core/NotBuilt.h"
#include "play/aim/SwingSource.h"

// The swing that a launch monitor measures beside the ball.
class SkyTrakSwingCommand final : public SwingSource {
 public:
  static Ref<SkyTrakSwingCommand> Create(BaseCommand* parent) { return CreateSource<SkyTrakSwingCommand>(parent); }

  void SetVisible(bool /*isVisible*/) override {}
  Routine HidePanel(float /*duration*/) override { co_return; }
  void Lock(bool isLocked) override { SetLockInput(isLocked); }
  void MakeWay(bool isCovered) override { isCovered ? Suspend() : Resume(); }

 private:
  void OnRun() override { NotBuilt("devices: the swing of a launch monitor"); }  // no shot comes of it
};
