/*
 * Runs the screens for setting up a live game one after another, each as a child command. The flow
 * copies its gameSettings into a screen, waits for it with Call and then reads its result. It
 * takes settings back only when the player goes on, so a screen that was left with Back changes
 * nothing. The screens set a result just for a choice that leads on, and their default covers
 * every other way of ending.
 */
#include "multiplayer/desktop/TopMultiplayerDesktopCommand.h"

#include "menu/header/HeaderEntry.h"
#include "multiplayer/desktop/TopMultiplayerDesktopPanels.h"
#include "ui/OwnPanel.h"

using CourseSelect = TopMultiplayerDesktopCourseSelectCommand;
using RoomSelect = TopMultiplayerDesktopRoomSelectCommand;
using Settings = TopMultiPlayerDesktopGameSettingsCommand;
using Lobby = TopMultiplayerDesktopLobbyCommand;

// ---- Order of the screens
Ref<TopMultiplayerDesktopCommand> TopMultiplayerDesktopCommand::Create(BaseCommand* parent,
                                                                       TopMenuPlayEntryMode playEntry) {
  // The fields are filled before the command runs, because RunInternal hands both to the screens.
  const auto command = TypedBaseCommand::Create(parent);
  command->playEntry = playEntry;
  command->gameSettings.mode = EnumConverter::PlayEntryModeToMultiplayerGameMode(playEntry);
  return command;
}

Routine TopMultiplayerDesktopCommand::RunInternal() {
  // Each pass starts with the course. Back on a later screen repeats the loop from there, not from
  // the screen before, while Back on the course screen ends the flow.
  for (;;) {
    const auto course = CourseSelect::Create(this);
    course->gameSettings = gameSettings;
    co_await Call(course);
    if (course->result == CourseSelect::CommandResult::Back) co_return;
    gameSettings = course->gameSettings;

    const auto room = RoomSelect::Create(this);
    room->gameModeEntry = playEntry;
    co_await Call(room);
    if (room->result == RoomSelect::CommandResult::Back) continue;
    using PlayerMode = TopMultiplayerDesktopGameSettings::PlayerMode;
    // Back has been dealt with above, so whatever isn't Join is Create and makes the player the
    // host.
    gameSettings.playerMode = room->result == RoomSelect::CommandResult::Join ? PlayerMode::Guest : PlayerMode::Host;

    const auto settings = Settings::Create(this);
    settings->gameSettings = gameSettings;
    co_await Call(settings);
    if (settings->result == Settings::CommandResult::Back) continue;
    gameSettings = settings->gameSettings;

    const auto lobby = Lobby::Create(this);
    lobby->gameSettings = gameSettings;
    co_await Call(lobby);
    co_return;
  }
}

// ---- The screens
static void ShowHeader(BaseCommand& screen, const std::string& line) {
  const auto handle = HeaderCommand::TemplateAllExceptProfile();
  handle->Init("", HeaderMode::Sub);
  handle->headerLine = line;
  // Exit ends the screen without setting a result, so the caller sees the default one.
  handle->onBackButton.Add(&screen, &BaseCommand::Exit);
  HeaderEntry::Show(&screen, handle);
}

Routine TopMultiplayerDesktopCourseSelectCommand::RunInternal() {
  ShowHeader(*this, "Course Select -> Localize");
  const auto coursePanel = OwnPanel(this, CreateTopMultiPlayerDesktopCourseSelectPanel());
  // No course is passed as the previous one, so the list isn't centred on any tile.
  coursePanel->Init(nullptr);
  const auto clicks = coursePanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // The click comes from a button inside a tile, so the tile is searched for among its parents. A
  // click outside a tile has none, and the result stays Back.
  const auto* tile = clicked->FindInParents<CourseSelector>();
  if (!tile) co_return;
  // Stores a pointer, not a copy, so the course must live as long as the settings are used.
  gameSettings.selectedCourse = tile->course;
  result = CommandResult::Settings;
}

Routine TopMultiplayerDesktopRoomSelectCommand::RunInternal() {
  const auto panel = Own(CreateTopMultiplayerDesktopRoomSelectPanel());
  panel->Init(gameModeEntry);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // The close button matches neither line and therefore leaves the result at Back, just like going
  // back.
  if (clicked == panel->joinButton->gameObject) result = CommandResult::Join;
  if (clicked == panel->createButton->gameObject) result = CommandResult::Create;
}

// The panel's buttons do nothing yet: only the header's back button ends this screen.
void TopMultiPlayerDesktopGameSettingsCommand::OnRun() {
  ShowHeader(*this, "Game Settings -> Localize");
  Own(CreateTopMultiPlayerDesktopGameSettingsPanel());
}

void TopMultiplayerDesktopLobbyCommand::OnRun() { ShowHeader(*this, "Lobby -> Localize"); }

Ref<TopMultiplayerDesktopWagerCommand> TopMultiplayerDesktopWagerCommand::Create(
    BaseCommand* parent, const TopMultiplayerDesktopGameSettings& settings) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameSettings = settings;
  return command;
}
Routine TopMultiplayerDesktopWagerCommand::RunInternal() {
  const auto panel = Own(CreateTopMultiplayerDesktopWagerPanel());
  panel->Init(gameSettings);
  const auto clicks = panel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Cancelling or going back leaves both the settings and the result as they were.
  if (clicked != panel->submitButton->gameObject) co_return;
  // Read while the panel still exists. Text that isn't a whole number gives a stake of 0 and still
  // counts as submitted.
  gameSettings.wager = panel->Wager();
  result = CommandResult::Submitted;
}
