/*
 * Running a turn only calls NotBuilt and then ends, without waiting for anything. Create accepts
 * the HUD, minimap and chat but ignores them.
 */
#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

class HUDCommand;
class MinimapCommand;
class MPChatCommand;

// One turn of a game with others, whoever's it is.
class PlayMpShotCommand final : public TypedBaseCommand<PlayMpShotCommand> {
 public:
  enum class Result { Continue, ResumeGame, EndIncompleteGame, EndCompleteGame };

  static Ref<PlayMpShotCommand> Create(BaseCommand* parent, HUDCommand* /*hud*/, MinimapCommand* /*minimap*/,
                                       MPChatCommand* /*chat*/) {
    return TypedBaseCommand::Create(parent);
  }

  // The run doesn't change this, so a caller reads EndIncompleteGame afterwards unless it has set
  // another value itself.
  Result result = Result::EndIncompleteGame;

 private:
  Routine RunInternal() override {
    NotBuilt("multiplayer: turns");
    co_return;
  }
};
