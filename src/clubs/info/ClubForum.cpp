/*
 * Builds a forum's path from the club's name and opens it in the browser with a fresh sign-in
 * token.
 */
#include "clubs/info/ClubForum.h"

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/web/WebForm.h"
#include "net/api/account/GetAuthTokenRequest.h"
#include "net/transport/Send.h"
#include "ui/links/ExternalLinkLogic.h"

namespace ClubForum {
std::string PathOf(const std::string& clubName) {
  // "Green Hills" becomes the folder "green_hills".
  const std::string folder = ReplaceAll(ToLower(clubName), " ", "_");
  return ReplaceAll(EscapeUrl("/clubs/" + folder + "/forum/default.aspx"), "+", "%20");
}

Routine Open(Ref<BaseCommand> owner, std::string clubName) {
  const auto request = New<GetAuthTokenRequest>();
  // Without a token no page is opened.
  if (!co_await Send(owner, request, StringTable::GetString("webrequest.authClub"))) co_return;
  ExternalLinkLogic::OpenUrl(JexUtilities::CSPageUrlBuilder(PathOf(clubName), request->token));
}
}  // namespace ClubForum
