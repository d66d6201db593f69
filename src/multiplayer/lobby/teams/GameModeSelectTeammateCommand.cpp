#include "multiplayer/lobby/teams/GameModeSelectTeammateCommand.h"

#include "multiplayer/lobby/teams/GameModeAltShotTeamPanel.h"
#include "ui/look/ColorLogic.h"

Ref<GameModeSelectTeammateCommand> GameModeSelectTeammateCommand::Create(
    BaseCommand* parent, Team team, std::vector<std::shared_ptr<RavorerActor>> candidates) {
  const auto command = TypedBaseCommand::Create(parent);
  command->team = team;
  command->candidates = std::move(candidates);
  return command;
}

Routine GameModeSelectTeammateCommand::RunInternal() {
  const bool isGreen = team == Team::Green;
  const auto panel = Own(isGreen ? CreateGameModeAltShotGreenTeamPanel() : CreateGameModeAltShotGoldTeamPanel());
  panel->Init(candidates, isGreen ? ColorLogic::GameModeTeamGreen : ColorLogic::GameModeTeamGold);
  const auto clicks = panel->CreateClickListener();
  for (bool isChosen = false; !isChosen;) {
    co_await Until([&] { return !clicks->IsEmpty() || panel->IsTimeUp(); });
    const auto clicked = clicks->Pop();
    isChosen = !clicked || clicked == panel->submitButton->gameObject;
    if (!isChosen) panel->Select(clicked);
  }
  chosenActor = panel->SelectedActor();
}
