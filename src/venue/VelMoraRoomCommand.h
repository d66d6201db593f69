#pragma once
#include "menu/links/NotBuiltFeature.h"

// The room of a venue, whose players play in turn.
class VelMoraRoomCommand final : public TypedBaseCommand<VelMoraRoomCommand> {
 public:
  static Ref<VelMoraRoomCommand> Create(BaseCommand* parent, bool /*isRejoining*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { return NotBuiltGame(Ref<BaseCommand>(this), "rooms of venues"); }
};
