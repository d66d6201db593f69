#pragma once
#include "clubs/CountryClubDeepLinks.h"
#include "menu/links/NotBuiltFeature.h"

class CC_NavbarPanel;
class NavbarPanel;

// All that is known of a club, section by section.
class CountryClubInfoCommand final : public TypedBaseCommand<CountryClubInfoCommand> {
 public:
  using InitDisplay = CountryClubsDeepLink::InitDisplay;
  static Ref<CountryClubInfoCommand> Create(BaseCommand* parent, std::optional<std::int32_t> /*csClubId*/,
                                            CC_NavbarPanel* /*cc_NavbarPanel*/, NavbarPanel* /*navbarPanel*/,
                                            InitDisplay /*initDisplay*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the information screen"); }
};
