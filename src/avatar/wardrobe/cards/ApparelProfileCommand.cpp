/*
 * Shows the rows of a player's worn apparel and opens a card for the row that is clicked.
 * RunInternal loops without an exit of its own, and rebuilds the rows only when a card reports a
 * change.
 */
#include "avatar/wardrobe/cards/ApparelProfileCommand.h"

#include "avatar/editor/AppearancePanel.h"
#include "avatar/wardrobe/cards/ApparelCurrentlyEquippedCommand.h"
#include "avatar/wardrobe/cards/ApparelProfilePanel.h"
#include "ui/OwnPanel.h"

Ref<ApparelProfileCommand> ApparelProfileCommand::Create(BaseCommand* parent, std::shared_ptr<const Player> player,
                                                         bool inProfileView) {
  const auto command = TypedBaseCommand::Create(parent);
  command->player = std::move(player);
  command->inProfileView = inProfileView;
  return command;
}

Routine ApparelProfileCommand::RunInternal() {
  apparelPanel = OwnPanel(this, CreateApparelProfilePanel());
  UpdateEntries();
  // UpdateEntries refills this same listener, so the reference stays good when the rows are
  // replaced.
  const auto clicks = apparelPanel->clicks;
  for (;;) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (!clicked) continue;  // The clicked row has been replaced.
    // A copy, since the row that holds the original may be destroyed while the card is open.
    const ApparelItem item = clicked->Find<ApparelSpecSelector>()->item;
    const auto card =
        co_await Call(ApparelCurrentlyEquippedCommand::CreateWithoutColorSwatch(this, item, player, inProfileView));
    if (card->result == ApparelCurrentlyEquippedCommand::CommandResult::Changed) UpdateEntries();
  }
}

void ApparelProfileCommand::UpdateEntries() {
  // Callers may ask for an update before RunInternal has made the panel; that does nothing.
  if (apparelPanel) apparelPanel->UpdateEntries(*player);
}

bool ApparelProfileCommand::ShowAppearanceActivation(const GameObject& clicked) {
  return clicked.Find<AppearanceActivation>() != nullptr;
}
