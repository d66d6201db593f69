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

// Takes an opened or found game up to its first turn, without a screen of its own: invites players, loads their
// profiles, reports this client's state and, as the host, sets the game up.
class MPAutoLobbyCommand final : public TypedBaseCommand<MPAutoLobbyCommand> {
 public:
  enum class Result { Failed, PlayGame };
  NESTED_ENUM(FailureReason, None, HostQuit, PlayerQuit, TimedOut, SwingDeviceMismatch, PlayersRecentlyMatched,
              ShootoutError)

  // Seconds to wait for enough players; nullopt: no limit.
  using TimeOut = std::optional<double>;
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room,
                                        const std::shared_ptr<MpLobbyShootoutsNavSession>& shootout, TimeOut timeOut);
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room,
                                        std::vector<std::string> inviteUserIds, TimeOut timeOut);
  static Ref<MPAutoLobbyCommand> Create(BaseCommand* parent, const GameRoomResponse& room, TimeOut timeOut);

  // Dispatches the events that came with the room, and then handles the later ones from the queue.
  void TakeOver(const EventList& news, LobbyEventQueue& meanwhile);

  Event<void(const GetProfileResponse&)> OnOpponentProfileLoaded;  // once for each opponent
  Event<void(TimeOut seconds)> OnPatienceChange;  // when the wait for players begins; nullopt when it ends
  bool isRematch = false;                         // set before Run()

  Result result = Result::Failed;
  FailureReason failureReason = FailureReason::None;
  std::string quitReason;  // of the player who left last: a string table key or plain text
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // of the game

 private:
  // The next step. Waiting states end with a server event; in the other states one request is in progress.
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
  void Stop(FailureReason reason);  // immediately, even during a request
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
  bool HandleEvent(const BaseEvent& event);  // returns whether the state may have changed
  void HandleQuit(const QuitEvent& event);

  void UpdateTimer();
  void Update() override;

  std::shared_ptr<RavorerActor> LocalActor() const;
  std::shared_ptr<RavorerActor> FindActorWithoutProfile() const;
  bool IsLocalPlayerHost() const;
  bool CanMorePlayersJoin() const;
  bool HasEverybody(MpPlayerEquipState state) const;  // true if all active players have reached `state`
  Ref<GameSetupRequest> CreateSetupRequest() const;

  std::shared_ptr<MpGameIdentifier> game;  // null if the game's name can't be read
  std::shared_ptr<RavorerGame> room;
  std::shared_ptr<MpLobbyShootoutsNavSession> shootout;
  std::vector<std::string> inviteUserIds;
  std::int32_t localActorNum = 0, firstActorNum = 0;  // firstActorNum is 0 until the first turn event
  std::vector<std::shared_ptr<Player>> players;       // the local player, then the others as their profiles load
  std::shared_ptr<GameSetupData> setupData;
  EventList newsOfGame;  // since the first turn event: other players may act before the game is shown here

  TimeOut timeOut;
  std::optional<SteadyTime> endOfPatience;  // set while there are too few players
  bool hasNews = false, didHostQuit = false, isStopped = false;
  Ref<PollingInterval> polling;  // while this command listens
};
