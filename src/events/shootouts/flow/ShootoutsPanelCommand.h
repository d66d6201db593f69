#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "ui/look/ColorLogic.h"

// A command for shootouts with its own screen, and its own line in the header.
class ShootoutsPanelCommand : public ShootoutsBaseCommand {
 protected:
  virtual void OnBackButton() = 0;
  virtual std::string HeaderLineStringId() const = 0;  // a string id, or the text itself
  virtual std::string HeaderSubLine() const { return {}; }
  virtual Color HeaderColor() const { return ColorLogic::ProfileHeader; }

  void OnRun() override;
  void OnExit() override;
  void Destroyed() override;
  void OnAfterDependencies() override { RefreshHeader(); }
  void OnRetry() override;

 private:
  void RefreshHeader();
  void RemoveHeader();

  NavHandlePtr navHandle;
};
