#pragma once
#include "menu/links/NotBuiltFeature.h"

// Plays a game alone.
class PlaySpGameCommand final : public TypedBaseCommand<PlaySpGameCommand> {
 private:
  Routine RunInternal() override { return NotBuiltGame(Ref<BaseCommand>(this), "single-player games"); }
};
