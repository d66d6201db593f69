#include "avatar/AvatarSelectionCommand.h"

#include "account/LoginNavPanel.h"
#include "avatar/AvatarDisplayCommand.h"
#include "avatar/AvatarNameCommand.h"
#include "options/OptionsLogic.h"

Ref<AvatarSelectionCommand> AvatarSelectionCommand::CreateUsingFacebook(BaseCommand* parent,
                                                                        const std::string& chosenName) {
  const auto command = Create(parent);
  command->isFacebook = true;
  command->chosenName = chosenName;
  return command;
}

Routine AvatarSelectionCommand::RunInternal() {
  OptionsLogic::ResetAvatarOptions();
  AvatarDisplayCommand::Create(this)->Run();
  const auto navPanel = Own(CreateLoginNavPanel());
  navPanel->ActivateFooter();
  const auto naming = co_await Call(isFacebook ? AvatarNameCommand::CreateUsingFacebook(this, chosenName, navPanel)
                                               : AvatarNameCommand::Create(this, chosenName, navPanel));
  if (naming->result == AvatarNameCommand::CommandResult::Created) result = CommandResult::Created;
}
