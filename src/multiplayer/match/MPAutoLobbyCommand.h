#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/SwingDeviceType.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Enumeration.h"
#include "net/events/EventList.h"
#include "net/records/ActorData.h"
#include "net/transport/SendOptions.h"

class GameSetupRequest;
class LobbyEventQueue;
class PollingInterval;
struct BaseEvent;
struct GameRoomResponse;
struct GameSetupData;
struct GetProfileResponse;
struct MpGameIdentifier;
struct MpLobbyShootoutsNavSession;
struct Player;
struct QuitEvent;
struct RavorerActor;
struct RavorerGame;

// Brings a game that the server has opened or found to its first turn, without a screen of its own: invites who is to
// be invited, learns who the others are, tells them how far this client is, and sets the game up when this player is
// the host.
class MPAutoLobbyCommand final : public TypedBaseCommand<MPAutoLobbyCommand> {
 public:
  enum class Result { Failed, PlayGame };
  NESTED_ENUM(FailureReason, None, HostQuit, PlayerQuit, TimedOut, SwingDeviceMismatch, PlayersRecentlyMatched,
              ShootoutError)

  // Whoever creates it says how many seconds it may wait for enough players.
  using TimeOut = std::optional<double>;
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room,
                                        const std::shared_ptr<MpLobbyShootoutsNavSession>& shootout, TimeOut timeOut);
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room,
                                        std::vector<std::string> inviteUserIds, TimeOut timeOut);
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room, TimeOut timeOut);

  // Tells everybody the news that came with the room, and then hears what came since.
  void TakeOver(const EventList& news, LobbyEventQueue& meanwhile);

  Event<void(const GetProfileResponse&)> OnOpponentProfileLoaded;  // once for each opponent
  Event<void(TimeOut seconds)> OnPatienceChange;  // It begins to wait for players, or there are enough.
  bool isRematch = false;                         // set before it runs

  Result result = Result::Failed;
  FailureReason failureReason = FailureReason::None;
  std::string quitReason;  // of whoever left last: a key of the string table, or a finished text
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // of the game

 private:
  // What comes next. In a waiting state only news from the server leads on; in the others one request is under way.
  enum class State {
    SendingActivate,
    SendingInvite,
    WaitingForPlayersToActivate,
    SendingGetProfile,
    SendingShootoutBlock,
    SendingDoneEquipping,
    WaitingForAllPlayersDoneEquipping,
    WaitingForMorePlayers,
    SendingStart,
    WaitingForStart,
    SendingReadyToPlay,
    WaitingForAllPlayersReadyToPlay,
    SendingGameSetup,
    WaitingForGameSetup,
    WaitingForFirstTurn,
    DisplaySwingDeviceMismatchError,
    Playing,
    Failing
  };

  Routine RunInternal() override;
  void OnExit() override { StopListening(); }
  void Destroyed() override { StopListening(); }

  State ChooseState();
  State FailWith(FailureReason reason);
  void Stop(FailureReason reason);  // at once, whatever request is under way
  RoutineOf<bool> Do(State step);

  SendOptions UntilStopped(std::vector<std::int32_t> quietErrors = {}) const;
  template <class RoomRequest>
  RoutineOf<bool> SendToRoom(Ref<RoomRequest> request);
  RoutineOf<bool> SendActivate();
  RoutineOf<bool> SendInvite();
  RoutineOf<bool> SendGetProfile();
  RoutineOf<bool> SendShootoutBlock();
  RoutineOf<bool> SendEquipState(MpPlayerEquipState equipState);
  RoutineOf<bool> SendStart();
  RoutineOf<bool> SendGameSetup();
  FailureReason ReasonOf(const GameSetupRequest& failed);
  Routine ShowSwingDeviceMismatch();
  bool PlayGame();

  void StartListening();
  void StopListening();
  void OnEventsReceived(const EventList& events);
  bool HandleEvent(const BaseEvent& event);  // whether it may lead on
  void HandleQuit(const QuitEvent& event);

  void UpdateTimer();
  void Update() override;

  std::shared_ptr<RavorerActor> LocalActor() const;
  std::shared_ptr<RavorerActor> FindActorWithoutProfile() const;
  bool IsLocalPlayerHost() const;
  bool CanMorePlayersJoin() const;
  bool HasEverybody(MpPlayerEquipState state) const;  // who takes part come so far
  Ref<GameSetupRequest> CreateSetupRequest() const;

  std::shared_ptr<MpGameIdentifier> game;  // none when the server's name for it can't be read
  std::shared_ptr<RavorerGame> room;
  std::shared_ptr<MpLobbyShootoutsNavSession> shootout;
  std::vector<std::string> inviteUserIds;
  std::int32_t localActorNum = 0, firstActorNum = 0;  // 0: nobody has been told to begin yet
  std::vector<std::shared_ptr<Player>> players;       // the local one, then the others as their profiles came
  std::shared_ptr<GameSetupData> setupData;
  EventList newsOfGame;  // Others may go on, or be told that this player is away, before the game is shown here.

  TimeOut timeOut;
  std::optional<SteadyTime> endOfPatience;  // while there are too few players
  bool hasNews = false, didHostQuit = false, isStopped = false;
  Ref<PollingInterval> polling;  // while this command listens
};
