/*
 * Creates the same command from either a flag or a link. Neither argument is read, so both ways
 * give a command whose state is Home. When run, it passes itself to NotBuiltFeature with a name
 * for the feature.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "play/game/GameDeepLinks.h"

// Chooses a course and a round to play alone.
class GameSelectionCommand final : public TypedBaseCommand<GameSelectionCommand> {
 public:
  enum class SubState { Home, FTE, Course, GameType, TeeOff, PlayGame, TournamentDeepLink };

  static Ref<GameSelectionCommand> Create(BaseCommand* parent, bool /*isForcedToPutting*/) {
    return TypedBaseCommand::Create(parent);
  }
  static Ref<GameSelectionCommand> Create(BaseCommand* parent, const SinglePlayerCourseGameTypeDeepLink& /*link*/) {
    return TypedBaseCommand::Create(parent);
  }

  SubState subState = SubState::Home;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "rounds of a single player"); }
};
