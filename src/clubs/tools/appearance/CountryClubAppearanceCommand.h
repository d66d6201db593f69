#pragma once
#include "menu/links/NotBuiltFeature.h"

// The logo and the banner of the player's club.
class CountryClubAppearanceCommand final : public TypedBaseCommand<CountryClubAppearanceCommand> {
 public:
  static Ref<CountryClubAppearanceCommand> Create(BaseCommand* parent, std::int32_t /*csClubId*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: their appearance"); }
};
