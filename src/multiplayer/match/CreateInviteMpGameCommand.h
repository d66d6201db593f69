#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "ui/BasePanel.h"

// Sets up a game with invited players.
class CreateInviteMpGameCommand final : public TypedBaseCommand<CreateInviteMpGameCommand> {
 public:
  enum class Result { Cancel, PlayGame, JoinInvitedGame };

  static Ref<CreateInviteMpGameCommand> Create(BaseCommand* parent,
                                               const std::vector<std::string>& /*invitedUserIds*/) {
    return TypedBaseCommand::Create(parent);
  }

  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  Result result = Result::Cancel;
  Ref<BasePanel> versusPanel;  // outlives the command

 private:
  Routine RunInternal() override { co_return NotBuilt("multiplayer: a game with invited players"); }
};
