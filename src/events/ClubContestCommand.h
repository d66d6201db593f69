/*
 * Accepts what the screen for a club's contests needs, but uses only the parent: running the
 * command hands over to NotBuiltFeature, and nothing here changes the result from None.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

// Declarations are enough, since Create takes these types only by reference or pointer and doesn't
// look inside.
class CC_NavbarPanel;
class NavbarPanel;
struct CountryClubEvent;
struct TurfWarData;

// Both contests of a club, with their records and countdowns.
class ClubContestCommand final : public TypedBaseCommand<ClubContestCommand> {
 public:
  enum class Result { None, PlayClashEvent, PlayTurfEvent };

  static Ref<ClubContestCommand> Create(BaseCommand* parent, const TurfWarData& /*turfWar*/,
                                        const CountryClubEvent* /*clash*/, CC_NavbarPanel* /*clubBar*/,
                                        NavbarPanel* /*mainBar*/) {
    return TypedBaseCommand::Create(parent);
  }
  Result result = Result::None;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "contests: those of a club"); }
};
