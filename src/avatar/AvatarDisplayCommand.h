#pragma once
#include "core/commands/TypedBaseCommand.h"

class AvatarDisplayPanel;

// The player's avatar beside the menus. Until avatars can be dressed and drawn, the same golfer stands there for all.
class AvatarDisplayCommand final : public TypedBaseCommand<AvatarDisplayCommand> {
 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;

  Ref<AvatarDisplayPanel> panel;
};
