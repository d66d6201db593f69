#pragma once
#include "core/commands/TypedBaseCommand.h"

// Explains how the clubs of the bag are chosen, at the first visit and after a change of the mode.
class TopEquipmentFTECommand final : public TypedBaseCommand<TopEquipmentFTECommand> {
 public:
  enum class RequestedMode { FTENormal, FTEAdvanced, ChangeToNormal, ChangeToAdvanced };
  static Ref<TopEquipmentFTECommand> Create(BaseCommand* parent, RequestedMode mode);

 private:
  Routine RunInternal() override;
  RequestedMode mode = RequestedMode::FTENormal;
};
