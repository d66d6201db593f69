#pragma once
#include "core/terms/TopMenuPlayEntryMode.h"
#include "menu/links/NotBuiltFeature.h"

struct Invitation;

// A game with rules of the player's choice, and its lobby.
class GameModeCommand final : public TypedBaseCommand<GameModeCommand> {
 public:
  enum class Result { None, PlayGame };

  static Ref<GameModeCommand> Create(BaseCommand* parent, TopMenuPlayEntryMode /*mode*/) {
    return TypedBaseCommand::Create(parent);
  }
  static Ref<GameModeCommand> Create(BaseCommand* parent, const std::shared_ptr<Invitation>& /*invitation*/) {
    return TypedBaseCommand::Create(parent);
  }

  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "games with custom rules"); }
};
