/*
 * Carries completed one-time facts from the local store to the server. PersistLocal turns the
 * unsent bits back into names and runs a command with them. RunInternal posts the names and
 * settles the local store with the server's bits once the reply is there.
 */
#include "progression/SetPlayerMobileProgressionCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/progression/SetPlayerMobileProgressionRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "progression/PlayerProgression.h"

Ref<SetPlayerMobileProgressionCommand> SetPlayerMobileProgressionCommand::Create(BaseCommand* parent,
                                                                                 std::vector<std::string> names) {
  const auto command = TypedBaseCommand::Create(parent);
  command->names = std::move(names);
  return command;
}

Routine SetPlayerMobileProgressionCommand::RunInternal() {
  const auto request = New<SetPlayerMobileProgressionRequest>(names);
  const SendOptions inFront{.message = StringTable::GetString("webrequest.setplayermobileprogressionrequest"),
                            .allowCancel = CancelFlags::AfterError};
  // Leaving here on a failed send skips the clearing below, so the local bits stay for the next
  // attempt.
  if (!co_await Send(this, request, isUnasked ? inSilence : inFront)) co_return;
  PlayerProgression::ClearLocalPlayerProgression(request->response->mobileProgression, names);
}

Routine SetPlayerMobileProgressionCommand::PersistLocal(Ref<BaseCommand> parent, bool isUnasked) {
  const auto bits = PlayerProgression::TryGetLocal();
  if (!bits) co_return;
  const auto command = Create(parent, PlayerProgression::GetProgressionKeys(*bits));
  // Must be set before Call, since RunInternal reads it to choose the send options.
  command->isUnasked = isUnasked;
  co_await Call(command);
}
