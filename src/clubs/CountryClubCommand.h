#pragma once
#include "clubs/CountryClubDeepLinks.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "menu/links/NotBuiltFeature.h"

// The player's country club, or the search for one.
class CountryClubCommand final : public TypedBaseCommand<CountryClubCommand> {
 public:
  enum class DeepLinkType {
    None,
    Tournaments,
    ClashEvent,
    PlayClashEvent,
    TurfWarGame,
    CountryClub,
    ZazUraz,
    GoalsLink
  };

  static Ref<CountryClubCommand> Create(BaseCommand* parent, const CountryClubsDeepLink& link) {
    const auto command = TypedBaseCommand::Create(parent);
    command->initDisplay = link.initDisplay;
    command->exitLink = link.exitLink;
    if (link.clubRental) PlayerPrefsHelper::SetDateTime("clubrequestdate", DateTime::Now());
    return command;
  }

  CountryClubsDeepLink::InitDisplay initDisplay = CountryClubsDeepLink::InitDisplay::Normal;
  CountryClubsDeepLink::ExitLink exitLink = CountryClubsDeepLink::ExitLink::Home;
  DeepLinkType deepLink = DeepLinkType::None;
  DeepLinkPtr goalsDeepLink;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: their screens"); }
};
