#include "clubs/tools/ClubRoster.h"

#include "clubs/ClubLoading.h"
#include "clubs/CountryClubData.h"
#include "clubs/tools/ClubDialogs.h"
#include "clubs/tools/ranks/CountryClubToolsCommand.h"
#include "clubs/tools/transfer/CountryClubTransferOwnershipCommand.h"

Routine ClubRoster::Reload(std::int32_t csClubId) {
  members = (co_await ClubLoading::Members(Screen(), csClubId)).value_or(members);
}

// The tools need the member list. If it is empty, this shows an error and reloads the list for the next attempt.
RoutineOf<bool> ClubRoster::HasMembers(std::int32_t csClubId) {
  if (!members.empty()) co_return true;
  co_await ClubDialogs::ShowGenericError(Screen());
  co_await Reload(csClubId);
  co_return false;
}

Routine ClubRoster::ShowRanks(std::shared_ptr<CountryClubData> club) {
  const std::int32_t csClubId = *club->csClubId;
  if (!co_await HasMembers(csClubId)) co_return;
  co_await Call(CountryClubToolsCommand::Create(Screen(), club, members));
  co_await Reload(csClubId);
}

// Reloads the permissions, as the player's title may change.
RoutineOf<bool> ClubRoster::TransferOwnership(std::int32_t csClubId) {
  using Transfer = CountryClubTransferOwnershipCommand;
  if (!co_await HasMembers(csClubId)) co_return false;
  const auto transfer = co_await Call(Transfer::Create(Screen(), members));
  if (transfer->result == Transfer::Result::NotTransferred) co_return false;
  co_await ClubLoading::Permissions(Screen());
  co_return true;
}
