#pragma once
#include "core/commands/TypedBaseCommand.h"

// Explains who chooses the clubs of the bag: at the first visit, and after a change.
class TopEquipmentFTECommand final : public TypedBaseCommand<TopEquipmentFTECommand> {
 public:
  enum class RequestedMode { FTENormal, FTEAdvanced, ChangeToNormal, ChangeToAdvanced };
  static Ref<TopEquipmentFTECommand> Create(BaseCommand* parent, RequestedMode mode);

 private:
  Routine RunInternal() override;
  RequestedMode mode = RequestedMode::FTENormal;
};
