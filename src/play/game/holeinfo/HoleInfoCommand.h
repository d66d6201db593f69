#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/data/DateTime.h"

class HoleInfoPanel;

// Presents the hole: before its first shot, or when the player asks for it. With others it closes by itself.
class HoleInfoCommand final : public TypedBaseCommand<HoleInfoCommand> {
 public:
  bool activatedFromMenu = false;
  double secondsToAnswer = MobileConfigRepository::Vars().multiplayer.dialogTimeout;  // while other players wait

 private:
  Routine RunInternal() override;
  Routine StartResumeTimer();
  void Update() override;

  Ref<HoleInfoPanel> holeInfoPanel;
  DateTime resumeTimeout;
};
