#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Guid.h"

// Collects what came with a message of the inbox, shows it, and reloads the profile. It ends whatever happens, and
// without a message at once.
class ClaimCommand final : public TypedBaseCommand<ClaimCommand> {
 public:
  static Ref<ClaimCommand> Create(BaseCommand* parent, const std::optional<Guid>& gameEntityId);

  bool wasCollected = false;

 private:
  Routine RunInternal() override;

  std::optional<Guid> gameEntityId;
};
