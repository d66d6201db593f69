/*
 * Presents a game type with its name, description and picture, then waits for one click and
 * records whether the player hosts or joins. The choice goes into the shared GameModeData as
 * `playerMode`, while `result` tells the caller whether to go on to the settings.
 */
#include "multiplayer/settings/GameModeHostOrJoinCommand.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "ui/OwnPanel.h"

PANEL(CreateGameModeHostOrJoinPanel, GameModeHostOrJoinPanel, "GameModesMobile/GameModeMobileHostOrJoinPanel",
      BaseWidth)

void GameModeHostOrJoinPanel::Init(GameType gameType) {
  header->SetText(EnumConverter::GameTypeToString(gameType));
  // The key ends in the enumerator's name, as in "HostOrJoinDesc.Skins", so a new game type needs
  // a text of its own.
  description->SetText(StringTable::GetExpandedString("HostOrJoinDesc." + NameOf(gameType)));
  ImageLoader::Load(this, GameModeLogic::ModeTexture(gameType), gameTexture);
}
// Uses the same owner as the Load in Init, whose target widget goes away with this panel.
void GameModeHostOrJoinPanel::Destroyed() { ImageLoader::Remove(this); }

Ref<GameModeHostOrJoinCommand> GameModeHostOrJoinCommand::Create(BaseCommand* parent,
                                                                 std::shared_ptr<GameModeData> data) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameModeData = std::move(data);
  return command;
}

Routine GameModeHostOrJoinCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateGameModeHostOrJoinPanel());
  panel->Init(gameModeData->gameType);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  const bool joins = clicked == panel->joinButton->gameObject;
  // Going back and the close button both end here, with `playerMode` untouched and `result` still
  // `Back`.
  if (!joins && clicked != panel->createButton->gameObject) co_return;
  gameModeData->playerMode = joins ? GameModeData::PlayerMode::Guest : GameModeData::PlayerMode::Host;
  result = CommandResult::Settings;
}
