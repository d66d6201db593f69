#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "menu/TopMenuLogic.h"

class MultiplayerGameOptionsCommand;
class ShootoutsMainMenuTestCommand;
class TopMenuPlayBasePanel;
enum class InAppSubPanel;

// The play menu. Sets up some modes itself; the main menu starts the others according to `result`.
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

  // `deepLink` opens a game mode or the courses directly, and the menu ends with them. If null, the player chooses.
  static Ref<TopMenuPlayCommand> Create(BaseCommand* parent, const ShootoutsModelPtr& shootouts,
                                        const DeepLinkPtr& deepLink);

  Result result = Result::Nothing;
  ShootoutsModelPtr ShootoutsModelOfCard() const;  // null without its card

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
  Ref<BaseCommand> activeCommand;                      // running setup of a mode
  Ref<MultiplayerGameOptionsCommand> developersLobby;  // only in developer builds
};
