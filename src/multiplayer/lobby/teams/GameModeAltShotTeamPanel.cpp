#include "multiplayer/lobby/teams/GameModeAltShotTeamPanel.h"

#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"
#include "net/transport/game/RavorerLogic.h"

PANEL(CreateGameModeAltShotGreenTeamPanel, GameModeAltShotTeamPanel, "GameModes/GameModeAltShotGreenTeamPanel",
      BaseWidth)
PANEL(CreateGameModeAltShotGoldTeamPanel, GameModeAltShotTeamPanel, "GameModes/GameModeAltShotGoldTeamPanel", BaseWidth)

void GameModeTeamSelectPlayerEntry::Init(const std::shared_ptr<RavorerActor>& player) {
  actor = player;
  playerName->SetText(player->username);
}
void GameModeTeamSelectPlayerEntry::Select(const Color& color) {
  highlight->SetColor(color);
  Play(selectTweenGroup);
}
void GameModeTeamSelectPlayerEntry::Deselect() { Play(unselectTweenGroup); }
void GameModeTeamSelectPlayerEntry::Play(int group) {
  playTween->group = group;
  playTween->resetOnPlay = true;
  playTween->Play();
}

void GameModeAltShotTeamPanel::Init(const std::vector<std::shared_ptr<RavorerActor>>& actors, const Color& color) {
  teamColor = color;
  for (std::size_t i = 0; i < actors.size(); ++i) {
    const auto entry = Instantiate(playerEntryPrefab, playerTable);
    entry->gameObject->name = Format("{0} Player {1}", {int(i), actors[i]->username});
    entry->Init(actors[i]);
    entry->Deselect();
    playerEntries.push_back(entry);
  }
  if (!playerEntries.empty()) Select(playerEntries.front()->gameObject);
  timer->InitAndStartTimer(double(timerSeconds));
}

void GameModeAltShotTeamPanel::Select(GameObject* clicked) {
  const auto found = std::ranges::find(playerEntries, clicked, [](const auto& entry) { return entry->gameObject; });
  if (found == playerEntries.end() || *found == selectedPlayer) return;
  if (selectedPlayer) selectedPlayer->Deselect();
  selectedPlayer = *found;
  selectedPlayer->Select(teamColor);
}

Ref<ClickListener> GameModeAltShotTeamPanel::CreateClickListener() const {
  auto listener = ListenTo(submitButton);
  for (const auto& entry : playerEntries) listener->Attach(entry->gameObject);
  return listener;
}

void GameModeAltShotTeamResultEntry::Init(const RavorerGame& game) {
  const auto show = [&](const Part<Label>& label, const char* teamKey) {
    const auto found = game.properties.find(teamKey);
    const auto number = found == game.properties.end() ? std::nullopt : FromText<int>(found->second);
    const auto actor = number ? RavorerLogic::FindActorByNum(game, *number) : nullptr;
    label->SetText(actor ? actor->username : "");
  };
  const auto& keys = GameModeBaseLobbyCommand::sortedTeamKeys;
  show(greenPlayer1, keys[0]);
  show(greenPlayer2, keys[1]);
  show(goldPlayer1, keys[2]);
  show(goldPlayer2, keys[3]);
}
