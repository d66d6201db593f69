#pragma once
#include "clubs/CountryClubMemberData.h"
#include "core/commands/TypedBaseCommand.h"

class CC_ChangeRanksPanel;

// Lets an officer choose a title for a member. The caller applies the choice.
class CountryClubChangeRanksCommand final : public TypedBaseCommand<CountryClubChangeRanksCommand> {
 public:
  static Ref<CountryClubChangeRanksCommand> Create(BaseCommand* parent, const CountryClubMemberData& member);

  CountryClubTitle clubTitle = CountryClubTitle::None;  // the member's own, unless another one was chosen

 private:
  Routine RunInternal() override;
};
