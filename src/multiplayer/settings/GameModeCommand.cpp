#include "multiplayer/settings/GameModeCommand.h"

#include "menu/links/NotBuiltFeature.h"
#include "multiplayer/settings/GameModeLogic.h"

Ref<GameModeCommand> GameModeCommand::Create(BaseCommand* parent, TopMenuPlayEntryMode mode) {
  const auto command = CreateAs<GameModeCommand>(parent);
  command->gameType = GameModeLogic::ModeToGameType(mode);
  return command;
}
Ref<GameModeCommand> GameModeCommand::Create(BaseCommand* parent, const std::shared_ptr<Invitation>& invitation) {
  const auto command = CreateAs<GameModeCommand>(parent);
  command->initialInvitation = invitation;
  return command;
}

Routine GameModeCommand::RunInternal() { return NotBuiltFeature(Ref<BaseCommand>(this), "games with custom rules"); }
void GameModeCommand::Destroyed() {}
