#pragma once
#include "clubs/home/ClubTabCommand.h"

// What the members of a club say to each other.
class CCHomeChatCommand final : public ClubTabCommand<CCHomeChatCommand> {
 private:
  Routine RunInternal() override;
};
