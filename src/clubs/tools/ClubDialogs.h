/*
 * Declares routines for message dialogs, each created for the command passed as owner.
 */
#pragma once
#include "core/commands/BaseCommand.h"

namespace ClubDialogs {
Routine Tell(Ref<BaseCommand> owner, std::string title, std::string text);
Routine ShowFailedInvitation(Ref<BaseCommand> owner, std::string reason);
Routine ShowGenericError(Ref<BaseCommand> owner);
}  // namespace ClubDialogs
