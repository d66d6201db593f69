#include "clubs/joining/Membership.h"

#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequest.h"
#include "player/LoadProfileCommand.h"

Routine Membership::Reload(Ref<BaseCommand> owner) {
  const auto profile = LoadProfileCommand::Create(owner);
  profile->showImmediateLevelUp = false;
  profile->includeMultiPlayerResults = false;
  co_await Call(profile);
}

Routine Membership::ReloadIfUncertain(Ref<BaseCommand> owner, Ref<ZazUrazRequest> failed) {
  const bool isRefused = failed->apiErrorCode != ApiError::None;
  if (!isRefused || failed->apiErrorCode == ApiError::CountryClub_AlreadyMember) co_await Reload(owner);
}
