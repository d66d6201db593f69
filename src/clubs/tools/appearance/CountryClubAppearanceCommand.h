#pragma once
#include "core/commands/TypedBaseCommand.h"

// Lets an officer choose the crest and the banner of the player's club.
class CountryClubAppearanceCommand final : public TypedBaseCommand<CountryClubAppearanceCommand> {
 public:
  static Ref<CountryClubAppearanceCommand> Create(BaseCommand* parent, std::int32_t csClubId);
  bool clubUpdated = false;

 private:
  Routine RunInternal() override;
  void ShowHeader();

  std::int32_t csClubId = 0;
};
