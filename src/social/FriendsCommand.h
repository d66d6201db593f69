#pragma once
#include "menu/links/NotBuiltFeature.h"

// The player's friends: who is there, who asks to be one.
class FriendsCommand final : public TypedBaseCommand<FriendsCommand> {
 public:
  enum class Result { Cancel, PlayGame };
  static Ref<FriendsCommand> CreateWithTimer(BaseCommand* parent) {
    auto command = Create(parent);
    command->showsTimer = true;
    return command;
  }
  bool showsTimer = false;  // of a game with others, which goes on after a while
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the friends screen"); }
};
