/*
 * Describes the message tours as constant data, and declares the one command that plays them. A
 * further tour is one more constant in MessageTours, not a new class. FTEMessageCommand reads the
 * fields while it runs and again when it is destroyed.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "tutorial/state/FTELogic.h"

// Explains a feature at the first visit: a text over its screen, until the next press or the back key.
struct MessageTour {
  // It is given to the command's game object and needn't be unique: both game mode tours share
  // one.
  const char* name;  // of the command
  // Names the checkpoint that is set afterwards. Both private tournament tours use the same
  // module, so reading either one marks it for both.
  FTELogic::Module module;
  const char* text;                // string key
  // If null, the tour ends after the first text. TournamentsMain sets it and so takes two presses,
  // unless the back key ends it at the first.
  const char* nextText = nullptr;  // after another press
  // If true, a player who leaves without a press gets no checkpoint.
  bool onlyAfterPress = false;     // otherwise leaving the screen also counts as read
  // Holds KeysOff from the start of the run, before the cover appears.
  bool withoutKeys = false;
  bool isIllustrated = false;  // shows the text on the panel with the bracket animation
};

namespace MessageTours {
using Module = FTELogic::Module;
// Being inline, each constant is one object for the whole program, with an address that a command
// can keep. The short entries rely on the order name, module, text, so a new field belongs after
// these three.
inline constexpr MessageTour CountryClub{.name = "FTECountryClubCommand",
                                         .module = Module::CountryClub,
                                         .text = "fte.modular.countryclub",
                                         .onlyAfterPress = true,
                                         .withoutKeys = true},
    DailyBonus{"FTEDailyBonusCommand", Module::DailyBonus, "fte.modular.dailybonus"},
    Friends{"FTEFriendsCommand", Module::Friends, "fte.modular.friends"},
    GameModes{.name = "FTEGameModesCommand",
              .module = Module::GameModesMobile,
              .text = "fte.modular.gamemodes.mobile",
              .onlyAfterPress = true},
    GameModesDesktop{.name = "FTEGameModesCommand",
                     .module = Module::GameModesDesktop,
                     .text = "fte.modular.gamemodes.mobile",
                     .onlyAfterPress = true},
    PrivateTournaments{.name = "FTEPrivateTournamentsCommand",
                       .module = Module::PrivateTournaments,
                       .text = "fte.modular.tournament.myTournaments.Active"},
    NoPrivateTournaments{.name = "FTEPrivateTournamentsCommand",
                         .module = Module::PrivateTournaments,
                         .text = "fte.modular.tournament.myTournaments.noneActive"},
    SinglePlayer{"FTESinglePlayerCommand", Module::SinglePlay, "fte.modular.singleplayer"},
    TieredSpender{
        .name = "FTETieredSpenderCommand", .module = Module::TieredSpender, .text = "TieredSpender.FTEBodyText"},
    TournamentBrackets{.name = "FTETournamentBracketsCommand",
                       .module = Module::TournamentBrackets,
                       .text = "fte.modular.tournament.bracket",
                       .isIllustrated = true},
    TournamentCountryClub{.name = "FTETournamentCountryClubCommand",
                          .module = Module::CountryClubTournaments,
                          .text = "fte.modular.tournament.countryClub"},
    TournamentEventCalendar{.name = "FTETournamentEventCalendarCommand",
                            .module = Module::TournamentEventCalendar,
                            .text = "fte.modular.tournament.limitedTime"},
    TournamentReadyGo{.name = "FTETournamentReadyGoCommand",
                      .module = Module::TournamentReadyGo,
                      .text = "fte.modular.tournament.readyGo"},
    TournamentsMain{.name = "FTETournamentsMainCommand",
                    .module = Module::TournamentMain,
                    .text = "fte.modular.tournament.main",
                    .nextText = "fte.modular.tournament.featured"},
    ZazUraz{"FTEZazUrazCommand", Module::ZazUraz, "fte.modular.zazuraz"};
}  // namespace MessageTours

// Run it with `RunAndDestroy`, or with `Call` to wait for the press.
class FTEMessageCommand final : public TypedBaseCommand<FTEMessageCommand> {
 public:
  static Ref<FTEMessageCommand> Create(BaseCommand* parent, const MessageTour& tour);

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  // Not owned. Create sets it before the caller gets the command, so the other methods use it
  // without a check.
  const MessageTour* tour = nullptr;
  // Set when the texts are done, by the last press or by the back key. Destroyed uses it to tell a
  // finished tour from one that was cut short.
  bool isRead = false;
};
