#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "events/coins/SelectedCoinGame.h"
#include "tutorial/tours/FTEPointerCommand.h"

class ClickListener;
class RoomSelectEntryBase;
class RoomSelectPanel;
class ShootoutsRoomSelectEntryPanel;
struct CoinRoomFteDeepLink;
struct RiskPool;

// Shows the coin rooms, and lets the player choose one. The player can also open the coin league and the sponsors.
class MPCoinGameSelectionCommand final : public TypedBaseCommand<MPCoinGameSelectionCommand> {
 public:
  using SelectedGame = SelectedCoinGame;
  enum class Result { Success, NoRooms, NoSelection, Zazuraz, CountryClub, Shootout };

  // `deepLink` may be null, or lead to a room.
  static Ref<MPCoinGameSelectionCommand> Create(BaseCommand* parent, const DeepLinkPtr& deepLink);

  Result result = Result::NoRooms;
  std::optional<SelectedGame> selectedGame;  // after `Success`

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void ShowGuide(bool isShown);

  Routine LoadShootoutTile();
  RoutineOf<bool> LoadRooms();
  void ShowRooms();
  Routine UpdateDivision();
  RoutineOf<bool> FollowLinkToRoom();

  // These return true if the command is finished.
  RoutineOf<bool> HandleClick(Ref<GameObject> clicked);
  RoutineOf<bool> SelectEntry(Ref<RoomSelectEntryBase> entry);
  RoutineOf<bool> Choose(RiskPool pool, DeepLinkPtr link);
  RoutineOf<bool> ShowSponsors();

  RoutineOf<bool> ConfirmAllIn();
  Routine BuyCoins();
  Routine ShowLeague();

  // The tutorial
  void CheckFirstTime();
  bool StartSponsorGuide(const CoinRoomFteDeepLink* link);
  void StartRoomGuide(const CoinRoomFteDeepLink& link);
  void RunGuide(const FTEPointerCommand::Tour& tour);
  void EndGuide();
  bool IsGuideRunning() const { return fteCommand && fteCommand->GetState() < State::Exited; }

  DeepLinkPtr deepLink;
  Ref<ShootoutsRoomSelectEntryPanel> shootoutTile;  // null without a shootout
  Ref<RoomSelectPanel> roomSelectPanel;
  Ref<ClickListener> clicks;
  Ref<FTEPointerCommand> fteCommand;
};
