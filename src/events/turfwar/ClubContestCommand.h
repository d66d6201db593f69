/*
 * Declares a command that shows a club's contests until a game is chosen or the player goes back.
 * The caller creates it and reads `result` afterwards; the private members are shared by the click
 * loop and the event handlers.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/TurfWarData.h"

class CC_ClubContestsPanel;
class CC_NavbarPanel;
class NavbarPanel;
struct BaseEvent;
struct CountryClubEvent;

// Both contests of a club, with their records and countdowns.
class ClubContestCommand final : public TypedBaseCommand<ClubContestCommand> {
 public:
  // None keeps the click loop running, and is also what remains after going back.
  enum class Result { None, PlayClashEvent, PlayTurfEvent };

  // The caller keeps ownership of the bars.
  static Ref<ClubContestCommand> Create(BaseCommand* parent, const TurfWarData& turfWar, const CountryClubEvent* clash,
                                        CC_NavbarPanel* clubBar, NavbarPanel* mainBar);
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void ShowHeader();
  void HideBars(bool hide);
  // Takes the Ref by value, so the routine holds the contest while it is suspended.
  Routine RunInPlace(Ref<BaseCommand> contest);
  Routine OpenTurfWar();
  Routine OpenClash();
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnTurfWarStateChange(const TurfWarData& war);
  Routine TellOfBeginning(TurfWarData war);

  // Weak, so a bar that is destroyed first isn't kept alive from here.
  Weak<NavbarPanel> navbarPanel;
  Weak<CC_NavbarPanel> ccNavPanel;
  Ref<CC_ClubContestsPanel> displayPanel;
  // Empty if there is no clash.
  std::shared_ptr<const CountryClubEvent> ccEvent;
  TurfWarData turfWar;
};
