/*
 * Copies the current player's two automatic sponsorship choices into a request and wraps it in a
 * command for the caller to run.
 */
#include "shop/gear/sponsors/SponsorPreferences.h"

#include "core/strings/StringTable.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/player/PlayerLogic.h"

Ref<BaseCommand> SponsorPreferences::CreateSaveCommand(BaseCommand* parent) {
  const auto request = New<SetPlayerPreferences>();
  // Read now, not when the command runs, so a later change needs a new command.
  request->autoActivateSponsorship = PlayerLogic::CurrentPlayer()->autoActivateSponsorship;
  request->autoAllowSponsorshipFund = PlayerLogic::CurrentPlayer()->autoAllowSponsorshipFund;
  return ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.saveoptions"));
}
