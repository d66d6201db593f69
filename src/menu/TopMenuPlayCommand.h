#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "menu/TopMenuLogic.h"

class MultiplayerGameOptionsCommand;
class ShootoutsMainMenuTestCommand;
class TopMenuPlayBasePanel;
enum class InAppSubPanel;

// Chooses what to play. Some modes are set up here; the main menu does the rest, by the result.
class TopMenuPlayCommand final : public TypedBaseCommand<TopMenuPlayCommand> {
 public:
  enum class Result {
    Nothing,
    Single,
    Multi,
    Velmora,
    ZazUraz,
    CountryClub,
    CCJoinClub,
    CCCreateClub,
    CreateMPGame,
    SwingTraining,
    CTTH,
    Shootout,
    MainMenu,
    PlayFriends,
    WinnersCircle
  };

  // `deepLink` goes straight to a game mode or to the courses, and the menu ends with them; none: the player chooses.
  static Ref<TopMenuPlayCommand> Create(BaseCommand* parent, const ShootoutsModelPtr& shootouts,
                                        const DeepLinkPtr& deepLink);

  Result result = Result::Nothing;
  ShootoutsModelPtr ShootoutsModelOfCard() const;  // none without its card

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;

  Ref<TopMenuPlayBasePanel> CreatePanel() const;
  TopMenuLogic::Modes OfferedModes() const;
  void StartShootoutCard();
  void CreateHandle();
  Routine OpenPurchaseFlow(InAppSubPanel page);
  RoutineOf<bool> FollowDeepLink();  // false: there is nothing to follow
  Routine ClickLoop();
  void OnBackButton();
  void ChooseHome();

  Routine Activate(TopMenuPlayEntryMode mode);
  template <class T>
  Routine RunInFront(Ref<T> command);
  Routine PlayTournaments(DeepLinkPtr link);
  Routine PlayCourses(bool isForcedToPutting);
  Routine PlayInVenue();
  Routine PlayWithCustomRules(TopMenuPlayEntryMode mode);
  RoutineOf<bool> PlayFromDevelopersLobby(Ref<GameObject> clicked);  // false: something else was clicked

  DeepLinkPtr deepLink;
  ShootoutsModelPtr initialShootoutsModel;
  Ref<ShootoutsMainMenuTestCommand> shootoutsMainMenuTestCommand;
  Ref<TopMenuPlayBasePanel> topMenuPlayPanel;
  Ref<BaseCommand> activeCommand;                      // that sets a mode up
  Ref<MultiplayerGameOptionsCommand> developersLobby;  // in builds for them
};
