/*
 * Runs the settings screen as a loop of clicks: it prepares a course, shows the panel, opens the
 * club and course screens in front of it, and ends on back or once a game is set up. The choices
 * travel in the shared GameModeData, while `result` tells the caller whether to go on.
 */
#include "multiplayer/settings/GameModeSettingsCommand.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "multiplayer/settings/GameModeMobileCourseSelectCommand.h"
#include "multiplayer/settings/GameModeSettingsPanel.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Ref<GameModeSettingsCommand> GameModeSettingsCommand::Create(BaseCommand* parent, std::shared_ptr<GameModeData> data) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameModeData = std::move(data);
  return command;
}

Routine GameModeSettingsCommand::RunInternal() {
  ShowHeader();
  // A course that the player picked for an earlier search is kept. A random one is drawn again,
  // before the panel is made, because the panel's lists depend on the course.
  const bool hasChosen = gameModeData->searchIdentifier && !gameModeData->randomCourseSelected;
  if (!gameModeData->skipRandomCourse && !hasChosen) gameModeData->SetRandomCourse();
  gameModeSettingsPanel = OwnPanel(this, CreateGameModeSettingsPanel());
  gameModeSettingsPanel->Init(gameModeData);

  for (;;) {
    const auto clicks = gameModeSettingsPanel->CreateClickListener();
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == gameModeSettingsPanel->editClubsButton->gameObject) {
      co_await RunInFront(TopEquipmentCommand::CreateWithoutZazUrazLink(this, EquipmentOption::OptionType::Driver));
    } else if (clicked == gameModeSettingsPanel->randomCourse->selectButton->gameObject) {
      co_await RunInFront(GameModeMobileCourseSelectCommand::Create(this, gameModeData));
      gameModeSettingsPanel->MobileCourseSelected();
    } else if (clicked == gameModeSettingsPanel->createGameButton->gameObject) {
      // Checked before CreateGame() so that a host who is short of credits stays on this screen
      // with the settings intact.
      if (!gameModeSettingsPanel->CanPay()) {
        co_await ShortBalance::Tell(Ref<BaseCommand>(this), false);
        continue;
      }
      gameModeSettingsPanel->CreateGame();
      result = CommandResult::Create;
      co_return;
    } else {
      // Leaves `result` at Back, its initial value.
      co_return;
    }
  }
}

void GameModeSettingsCommand::ShowHeader() {
  const bool isGuest = gameModeData->playerMode == GameModeData::PlayerMode::Guest;
  const auto handle = HeaderCommand::TemplateAllExceptCC();
  handle->Init("", HeaderMode::Sub, ColorLogic::ProfileHeader);
  handle->headerLine = GameModeLogic::HeaderForGameType(gameModeData->gameType);
  handle->subheaderLine =
      StringTable::GetExpandedString(isGuest ? "VelmoraGameSelectPanel.JoinGame" : "Lobby.CreateGame");
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, &GameModeSettingsCommand::Exit);
  HeaderEntry::Show(this, handle);
}
Routine GameModeSettingsCommand::RunInFront(Ref<BaseCommand> screen) {
  // Lives in the coroutine's frame across the wait, so it lasts until the other screen has
  // finished and been destroyed.
  const Covered below{gameModeSettingsPanel};
  co_await screen->RunAndWait();
  screen->Destroy();
}
