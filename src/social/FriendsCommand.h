#pragma once
#include "menu/links/NotBuiltFeature.h"

// The player's friends: who is there, who asks to be one.
class FriendsCommand final : public TypedBaseCommand<FriendsCommand> {
 public:
  enum class Result { Cancel, PlayGame };
  Result result = Result::Cancel;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the friends screen"); }
};
