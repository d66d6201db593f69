#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

// Collects and shows the rewards of an inbox message, then reloads the profile. Ends at once if there is no message.
class ClaimCommand final : public TypedBaseCommand<ClaimCommand> {
 public:
  static Ref<ClaimCommand> Create(BaseCommand* parent, const std::optional<Guid>& gameEntityId);

  bool wasCollected = false;

 private:
  Routine RunInternal() override;

  std::optional<Guid> gameEntityId;
};
