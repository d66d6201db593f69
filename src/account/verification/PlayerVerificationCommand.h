#pragma once
#include "core/commands/TypedBaseCommand.h"

struct Invitation;

// Makes sure that the player may play for credits, and asks for what isn't known of them yet.
class PlayerVerificationCommand final : public TypedBaseCommand<PlayerVerificationCommand> {
 public:
  enum class CommandResult { Ineligible, Eligible };

  // The invitation to such a game, if there is one.
  static Ref<PlayerVerificationCommand> Create(BaseCommand* parent, std::shared_ptr<Invitation> invitation);

  CommandResult result = CommandResult::Ineligible;

 private:
  Routine RunInternal() override;

  std::shared_ptr<Invitation> invitation;
};
