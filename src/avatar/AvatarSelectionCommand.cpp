/*
 * Shows the avatar while a new player picks a name, and reports whether an account came of it. The
 * options are reset before the avatar is displayed, and the title logo is hidden until this
 * command is destroyed.
 */
#include "avatar/AvatarSelectionCommand.h"

#include "account/signin/LoginNavPanel.h"
#include "avatar/AvatarDisplayCommand.h"
#include "avatar/AvatarNameCommand.h"
#include "engine/object/World.h"
#include "menu/title/TitlePanel.h"
#include "options/OptionsLogic.h"

Ref<AvatarSelectionCommand> AvatarSelectionCommand::CreateUsingFacebook(BaseCommand* parent,
                                                                        const std::string& chosenName) {
  const auto command = Create(parent);
  command->isFacebook = true;
  command->chosenName = chosenName;
  return command;
}

// Restoring the logo here covers every way the command can end. There may be no title panel.
void AvatarSelectionCommand::Destroyed() {
  if (titlePanel) titlePanel->ShowLogo(true);
}

Routine AvatarSelectionCommand::RunInternal() {
  OptionsLogic::ResetAvatarOptions();
  titlePanel = Ref<TitlePanel>(World::Now().Root()->FindInChildren<TitlePanel>());
  if (titlePanel) titlePanel->ShowLogo(false);
  // Not awaited, so the display runs beside the naming step.
  AvatarDisplayCommand::Create(this)->Run();
  const auto navPanel = Own(CreateLoginNavPanel());
  navPanel->ActivateFooter();
  const auto naming = co_await Call(isFacebook ? AvatarNameCommand::CreateUsingFacebook(this, chosenName, navPanel)
                                               : AvatarNameCommand::Create(this, chosenName, navPanel));
  // Any other outcome leaves `result` as it was.
  if (naming->result == AvatarNameCommand::CommandResult::Created) result = CommandResult::Created;
}
