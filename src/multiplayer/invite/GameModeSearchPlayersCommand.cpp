/*
 * Opens the invite panel without rows and handles its clicks until a player is chosen or the
 * screen is left. Rows come only from a search, and a search with one match chooses that player
 * without a further click. Leaving keeps `result` at Close.
 */
#include "multiplayer/invite/GameModeSearchPlayersCommand.h"

#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "multiplayer/invite/InviteRequests.h"
#include "ui/OwnPanel.h"

Routine GameModeSearchPlayersCommand::RunInternal() {
  InviteRequests::ShowHeader(this);
  const auto panel = OwnPanel(this, CreateGameModeInvitePlayersPanel());
  panel->InitSearch();
  for (;;) {
    const auto clicked = co_await InviteRequests::NextClick(panel);
    if (!clicked) continue;
    if (clicked == panel->buttonSearch->gameObject) {
      const auto meant = co_await InviteRequests::Search(Ref<BaseCommand>(this), panel);
      // Without a value the loop goes on, with the listed matches or, after a failed request, the
      // panel as it was.
      if (meant) co_return Select(*meant);
    } else if (clicked == panel->buttonClearSearch->gameObject) {
      panel->ClearSearch();
      // Also hides the label for no results.
      panel->ClearEntries();
    } else if (const Ref<GameModeInviteeEntry> row(clicked->FindInParents<GameModeInviteeEntry>()); !row) {
      co_return;
    } else if (row->infoButton && clicked == row->infoButton->gameObject) {
      co_await InviteRequests::ShowProfile(Ref<BaseCommand>(this), panel, row->actor.userId);
    } else {
      co_return Select(row->actor);
    }
  }
}
void GameModeSearchPlayersCommand::Select(const ActorData& actor) {
  result = CommandResult::Selected;
  selectedActor = actor;
}
