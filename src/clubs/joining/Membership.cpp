/*
 * Asks the server about the player's membership and pending join requests, and keeps the local
 * profile in step after a join. Everything runs under the owner passed in, and no state is kept
 * here.
 */
#include "clubs/joining/Membership.h"

#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/GetCountryClubPlayerPendingInvitationsRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequest.h"
#include "player/LoadProfileCommand.h"

RoutineOf<bool> Membership::Reload(Ref<BaseCommand> owner) {
  const auto profile = LoadProfileCommand::Create(owner);
  profile->showImmediateLevelUp = false;
  profile->includeMultiPlayerResults = false;
  co_await Call(profile);
  co_return profile->result == LoadProfileCommand::Result::Success;
}

RoutineOf<std::optional<std::set<std::int32_t>>> Membership::LoadRequestedClubs(Ref<BaseCommand> owner) {
  const auto request = New<GetCountryClubPlayerPendingInvitationsRequest>();
  // nullopt keeps a failed request apart from an empty set, which means that no request is
  // pending.
  if (!co_await Send(owner, request, inSilence)) co_return std::nullopt;
  std::set<std::int32_t> asked;
  for (const PendingInvite& pending : request->response->requests) asked.insert(pending.csClubId);
  co_return asked;
}

Routine Membership::TellOfRequest(Ref<BaseCommand> owner, bool isAutoJoined) {
  using StringTable::GetString;
  const char* title = isAutoJoined ? "CC.confirm.requestsent.autojoined.title" : "CC.confirm.requestsenttitle";
  const char* text = isAutoJoined ? "CC.confirm.requestsent.autojoined" : "CC.confirm.requestsent";
  co_await ClubDialogs::Tell(owner, GetString(title), GetString(text));
  // A request that is still pending changes no membership, so the profile is loaded again only
  // after an automatic join.
  if (isAutoJoined) co_await Reload(owner);
}

Routine Membership::ReloadIfUncertain(Ref<BaseCommand> owner, Ref<ZazUrazRequest> failed) {
  // A failure without an API error leaves open whether the server acted, so the profile must be
  // loaded again. A refusal settles the matter, except AlreadyMember, which shows that the local
  // profile may be out of date.
  const bool isRefused = failed->apiErrorCode != ApiError::None;
  if (!isRefused || failed->apiErrorCode == ApiError::CountryClub_AlreadyMember) co_await Reload(owner);
}
