#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "ui/BasePanel.h"

// Joins the game of an invitation whose players are brought together without a lobby.
class JoinMpGameCommand final : public TypedBaseCommand<JoinMpGameCommand> {
 public:
  enum class Result { Cancel, PlayGame };

  static Ref<JoinMpGameCommand> Create(BaseCommand* parent, const std::string& /*actorSessionId*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::Cancel;
  Ref<BasePanel> versusPanel;  // stays up until the game has loaded

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "games by invitation"); }
};
