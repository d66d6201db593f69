/*
 * A command that hands its run to NotBuiltFeature; nothing here changes the result, which starts
 * as Cancel.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

// Opens a room in a venue.
class CreateVelMoraGameCommand final : public TypedBaseCommand<CreateVelMoraGameCommand> {
 public:
  enum class Result { Cancel, PlayGame, UnableToCreate };
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "venue: choosing or opening a room"); }
};
