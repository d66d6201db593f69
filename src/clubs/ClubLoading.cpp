/*
 * Loads clubs, members and permissions for the club screens, and notices when the player has lost
 * their membership. Requests about the player's own club go through SendAsMember(), which reloads
 * the membership after a refusal and then either repeats the request or calls EndMembership().
 * Members() reaches the same end when the player is missing from the list. Permissions are handed
 * to SessionLogic, where CCLogic's permission checks read them.
 */
#include "clubs/ClubLoading.h"

#include "clubs/CCLogic.h"
#include "clubs/joining/Membership.h"
#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/clubs/GetCountryClubMembersRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/Unanswered.h"
#include "services/AmplitudeManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

static Routine LoadPermissions(Ref<BaseCommand> owner, SendOptions options) {
  const auto request = New<GetClubPermissions>(GetClubPermissions::All());
  if (co_await Send(owner, request, options)) SessionLogic::HandlePermissionsUpdate(*request);
}
// IsInClub() is needed too: without a club the player's club id is 0, which would match a csClubId
// of 0.
static bool IsOwn(std::int32_t csClubId) { return CCLogic::IsInClub() && CCLogic::IsMemberOfClubWithClubId(csClubId); }

static RoutineOf<std::shared_ptr<CountryClubData>> LoadClub(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto request = New<GetCountryClubInfoRequest>(csClubId);
  const SendOptions options{.message = StringTable::GetString("webrequest.getclubinfo")};
  // Only a refusal for the player's own club can mean a lost membership, so other clubs use a
  // plain Send.
  const bool isLoaded = IsOwn(csClubId) ? co_await ClubLoading::SendAsMember(owner, request, options)
                                        : co_await Send(owner, request, options);
  if (!isLoaded) co_return nullptr;
  AmplitudeManager::UpdateUserCountryClubProperties(*request->response);
  co_return std::make_shared<CountryClubData>(*request->response);
}

namespace ClubLoading {
// The server doesn't announce a new title, so its permissions are reloaded with the club.
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId) {
  // Started without waiting, so the club can be returned before the new permissions have arrived.
  if (IsOwn(csClubId)) owner->StartRoutine(LoadPermissions(owner, inSilence));
  co_return co_await LoadClub(owner, csClubId);
}

RoutineOf<std::shared_ptr<CountryClubData>> ClubWithRights(Ref<BaseCommand> owner, std::int32_t csClubId) {
  if (!IsOwn(csClubId)) co_return co_await LoadClub(owner, csClubId);
  bool isClubMissing = false;
  const auto rights = New<GetClubPermissions>(GetClubPermissions::All());
  // The callback refers to a local variable, which must be declared before this object so that it
  // outlives it.
  Send asking(owner, rights,
              {.message = StringTable::GetString("webrequest.getclubinfo"),
               .showFailureMessage = false,
               .isCalledOff = [&isClubMissing] { return isClubMissing; }});
  auto club = co_await LoadClub(owner, csClubId);
  // Calls off the permissions request if the club couldn't be loaded, since the screen then has no
  // club to show.
  isClubMissing = !club;
  if (co_await asking) SessionLogic::HandlePermissionsUpdate(*rights);
  co_return club;
}

RoutineOf<bool> SendAsMember(Ref<BaseCommand> screen, Ref<RavorerRequest> request, SendOptions options) {
  SendOptions quietly = options;
  // Shows only failures without an answer. An answered refusal stays hidden for now, because it
  // may be settled below by reloading the membership.
  quietly.shouldShowFailure = std::not_fn(IsAnswered);
  if (co_await Send(screen, request, quietly)) co_return true;
  const bool isExpected = options.shouldShowFailure && !options.shouldShowFailure(*request);
  // Stops if nothing was answered, or if the caller wants to handle this failure itself. Only an
  // unexpected refusal is worth a reload.
  if (!IsAnswered(*request) || isExpected || !options.showFailureMessage) co_return false;

  // Both are noted before the reload, which can replace the player's club data. The old id is
  // needed for the comparison and the old name for the message.
  const std::int32_t club = CCLogic::GetClubId();
  const std::string clubName = CCLogic::GetClubPublicName();
  co_await Membership::Reload(screen);
  // The second attempt uses the caller's own options, so a repeated refusal is shown and doesn't
  // lead to another reload.
  if (CCLogic::IsMemberOfClubWithClubId(club)) co_return co_await Send(screen, request, options);
  co_await EndMembership(screen, clubName);
  co_return false;
}

Routine EndMembership(Ref<BaseCommand> screen, std::string clubName) {
  // Cleared before the dialog, so the player already counts as having no club while it is open.
  // The name must therefore be passed in, as GetClubPublicName() is empty from here on.
  PlayerLogic::ClearCCData();
  CCLogic::ForgetMemberRequests();
  co_await ClubDialogs::Tell(screen, clubName, StringTable::GetString("CC.removed"));
  screen->Exit();
}

RoutineOf<std::optional<std::vector<CountryClubMemberData>>> Members(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto request = New<GetCountryClubMembersRequest>(csClubId);
  if (!co_await Send(owner, request, StringTable::GetString("webrequest.iprequest"))) co_return std::nullopt;
  const auto& members = request->response->countryClubMembers;
  const auto player =
      std::ranges::find(members, PlayerLogic::CurrentPlayer()->csUserId, &CountryClubMemberData::csUserId);
  // The server doesn't notify removed players: they are just missing from the list. An empty list is an error.
  const bool isRemoved = !members.empty() && player == members.end();
  // The list of another club naturally lacks the player, so only their own club counts as a
  // removal.
  if (isRemoved && CCLogic::IsMemberOfClubWithClubId(csClubId)) {
    co_await EndMembership(owner, CCLogic::GetClubPublicName());
  }
  co_return members;
}

Routine Permissions(Ref<BaseCommand> owner) {
  return LoadPermissions(std::move(owner), {.message = StringTable::GetString("CC.updatepermissions")});
}
}  // namespace ClubLoading
