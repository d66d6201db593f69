#pragma once
#include "core/commands/TypedBaseCommand.h"

class HUDCommand;
class MinimapCommand;
class MPChatCommand;

// One shot of the active player, from its set-up to the ball at rest.
class PlayShotCommand final : public TypedBaseCommand<PlayShotCommand> {
 public:
  enum class Result { Continue, EndGame, Disqualified };

  static Ref<PlayShotCommand> Create(BaseCommand* parent, HUDCommand* hudCommand, MinimapCommand* minimapCommand,
                                     MPChatCommand* chatCommand);

  Result result = Result::Continue;
  Event<void()> onEndShotSetup;
};
