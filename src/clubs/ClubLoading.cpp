#include "clubs/ClubLoading.h"

#include "core/strings/StringTable.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/clubs/GetCountryClubMembersRequest.h"
#include "net/transport/Send.h"
#include "services/AmplitudeManager.h"
#include "state/session/SessionLogic.h"

namespace ClubLoading {
RoutineOf<std::shared_ptr<CountryClubData>> Club(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto request = New<GetCountryClubInfoRequest>(csClubId);
  if (!co_await Send(owner, request, StringTable::GetString("webrequest.getclubinfo"))) co_return nullptr;
  AmplitudeManager::UpdateUserCountryClubProperties(*request->response);
  co_return std::make_shared<CountryClubData>(*request->response);
}
RoutineOf<std::optional<std::vector<CountryClubMemberData>>> Members(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto request = New<GetCountryClubMembersRequest>(csClubId);
  if (!co_await Send(owner, request, StringTable::GetString("webrequest.iprequest"))) co_return std::nullopt;
  co_return request->response->countryClubMembers;
}

Routine Permissions(Ref<BaseCommand> owner) {
  const auto request = New<GetClubPermissions>(GetClubPermissions::All());
  if (co_await Send(owner, request, StringTable::GetString("CC.updatepermissions"))) {
    SessionLogic::HandlePermissionsUpdate(*request);
  }
}
}  // namespace ClubLoading
