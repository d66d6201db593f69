/*
 * Implements dialogs for tournament screens as coroutines. One shows an error and waits for it to
 * finish; the other fetches a token and then hands a page's address to the browser.
 */
#include "tournaments/TournamentDialogs.h"

#include "core/strings/ZuzuStrings.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "net/api/account/GetAuthTokenRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "ui/links/ExternalLinkLogic.h"

using StringTable::GetExpandedString;

namespace TournamentDialogs {
Routine ShowUnknownTournament(Ref<BaseCommand> owner) {
  // Joins two table texts with a space; the result is put in lower case as a whole below.
  const std::string what = GetExpandedString("error") + " " + GetExpandedString("webrequest.tournamentdetails");
  co_await Call(ErrorDialogCommand::Create(owner, GetExpandedString("error.header.unexpectedError"), ToLower(what),
                                           ZuzuStrings::Ok()));
}

Routine OpenRules(Ref<BaseCommand> owner, std::string tournamentId) {
  const auto request = New<GetAuthTokenRequest>();
  // The address needs the token, so a failed request ends here and no page opens.
  if (!co_await Send(owner, request, GetExpandedString("webrequest.authClub"))) co_return;
  // Path and query are escaped together, before the token is passed separately.
  const std::string page = EscapeUrl("/zuzu-tournaments/rules.aspx?id=" + tournamentId);
  ExternalLinkLogic::OpenUrl(JexUtilities::CSPageUrlBuilder(page, request->token));
}
}  // namespace TournamentDialogs
