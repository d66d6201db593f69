/*
 * A command that hands its run to NotBuiltFeature; the result starts as UnableToCreate, so an
 * untouched one reads as a failed join.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

// Joins the game of a venue's bay.
class JoinVelmoraGameCommand final : public TypedBaseCommand<JoinVelmoraGameCommand> {
 public:
  enum class Result { PlayGame, UnableToCreate };

  // Only the parent is passed on; the other two arguments are ignored.
  static Ref<JoinVelmoraGameCommand> Create(BaseCommand* parent, const std::string& /*actorSessionId*/,
                                            bool /*isInGame*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::UnableToCreate;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "venue: joining a game"); }
};
