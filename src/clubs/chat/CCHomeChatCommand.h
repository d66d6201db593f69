/*
 * Declares the club tab command that runs the chat.
 */
#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeChatCommand final : public ClubTabCommand<CCHomeChatCommand> {
 private:
  Routine RunInternal() override;
};
