#include "clubs/ClubLoading.h"

#include "clubs/CCLogic.h"
#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/clubs/GetCountryClubMembersRequest.h"
#include "net/transport/Send.h"
#include "services/AmplitudeManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace ClubLoading {
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto request = New<GetCountryClubInfoRequest>(csClubId);
  if (!co_await Send(owner, request, StringTable::GetString("webrequest.getclubinfo"))) co_return nullptr;
  AmplitudeManager::UpdateUserCountryClubProperties(*request->response);
  co_return std::make_shared<CountryClubData>(*request->response);
}

Routine EndMembership(Ref<BaseCommand> screen, std::string clubName) {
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
  // Nobody tells players who were removed, but they aren't among the members any more. Every club has its owner.
  const bool isRemoved = !members.empty() && player == members.end();
  if (isRemoved && CCLogic::IsMemberOfClubWithClubId(csClubId)) {
    co_await EndMembership(owner, CCLogic::GetClubPublicName());
  }
  co_return members;
}

Routine Permissions(Ref<BaseCommand> owner) {
  const auto request = New<GetClubPermissions>(GetClubPermissions::All());
  if (co_await Send(owner, request, StringTable::GetString("CC.updatepermissions"))) {
    SessionLogic::HandlePermissionsUpdate(*request);
  }
}
}  // namespace ClubLoading
