#pragma once
#include "clubs/CountryClubMemberData.h"
#include "core/commands/BaseCommand.h"

struct CountryClubData;

// The members of a club, and the tools to change their ranks or the owner. Belongs to the screen it was added to.
class ClubRoster final : public Component {
 public:
  static Ref<ClubRoster> On(BaseCommand& screen) { return screen.gameObject->Add<ClubRoster>(); }

  std::vector<CountryClubMemberData> members;  // as they were last loaded

  Routine Reload(std::int32_t csClubId);
  Routine ShowRanks(std::shared_ptr<CountryClubData> club);
  RoutineOf<bool> TransferOwnership(std::int32_t csClubId);  // true: the player's title may have changed

 private:
  Ref<BaseCommand> Screen() const { return Ref<BaseCommand>(gameObject->Find<BaseCommand>()); }
  RoutineOf<bool> HasMembers(std::int32_t csClubId);
};
