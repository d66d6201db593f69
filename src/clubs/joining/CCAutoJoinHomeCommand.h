#pragma once
#include "menu/links/NotBuiltFeature.h"

// Clubs that take new members, to look at and to join. Whether the player has joined one, their club tells.
class CCAutoJoinHomeCommand final : public TypedBaseCommand<CCAutoJoinHomeCommand> {
 public:
  enum class CommandResult { NoClubJoined, ClubJoined, ToolsSection, ClubCreated };
  CommandResult result = CommandResult::NoClubJoined;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: finding one"); }
};
