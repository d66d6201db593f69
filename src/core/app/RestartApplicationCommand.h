#pragma once
#include "core/commands/TypedBaseCommand.h"

// Restarts the client without leaving the program: commands, panels, scene, request queue and session are reset. Create
// it without a parent; a second restart during the first one does nothing.
class RestartApplicationCommand final : public TypedBaseCommand<RestartApplicationCommand> {
 private:
  Routine RunInternal() override;
};
