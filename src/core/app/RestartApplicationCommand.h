#pragma once
#include "core/commands/TypedBaseCommand.h"

// Starts the client anew without leaving the program: commands, panels, scene, request queue and session are fresh,
// all else stays. Created without a parent. A second one while the first is at work does nothing.
class RestartApplicationCommand final : public TypedBaseCommand<RestartApplicationCommand> {
 private:
  Routine RunInternal() override;
};
