#pragma once
#include "core/NotBuilt.h"
#include "play/aim/SwingSource.h"

// The swing that a sensor on a club measures.
class PhigolfSwingCommand final : public SwingSource {
 public:
  static Ref<PhigolfSwingCommand> Create(BaseCommand* parent) { return CreateSource<PhigolfSwingCommand>(parent); }

  void SetVisible(bool /*isVisible*/) override {}
  Routine HidePanel(float /*duration*/) override { co_return; }
  void Lock(bool isLocked) override { SetLockInput(isLocked); }
  void MakeWay(bool isCovered) override { isCovered ? Suspend() : Resume(); }

 private:
  void OnRun() override { NotBuilt("devices: the swing of a sensor"); }  // no shot comes of it
};
