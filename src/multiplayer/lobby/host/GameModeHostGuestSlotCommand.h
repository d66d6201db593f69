#pragma once
#include "multiplayer/lobby/handshake/ChallengePromises.h"
#include "multiplayer/lobby/slots/GameModeRemoteSlotCommand.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// A lobby slot to which the host invites a player, or that is open to anyone. While the slot is reserved, the server
// only admits invited players.
class GameModeHostGuestSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  enum class State {
    WaitingForSlotActivate,
    WaitingForInviteInfo,
    ShowingQuitReason,
    ChangingReservation,
    SendingKickPlayer,
    SendingInvite,  // also while waiting for the player to join
    WaitingForPlayerToActivate,
    RunChallengeHandshake,
    GettingPlayerProfile,
    WaitingForReadyToPlay,
    ReadyValid
  };

  // Data shared by all slots of a lobby
  struct Lobby {
    std::shared_ptr<RavorerGame> ravorerGame;
    MpGameIdentifier gameIdentifier;
    std::string gameId;
    ChallengeResponsePromise challengeResponsePromise;
    Ref<GameModeLobbyPlayersPanel> playersPanel;
    std::function<bool(const std::string& userId)> isUserActiveInGame;
  };
  // `actor` is null for a free slot.
  static Ref<GameModeHostGuestSlotCommand> Create(BaseCommand* parent, const Lobby& lobby,
                                                  const std::shared_ptr<RavorerActor>& actor,
                                                  const Ref<GameModePlayerSlotEntry>& card);

  State SlotState() const { return state; }
  bool IsIdle() const { return state <= State::WaitingForInviteInfo; }  // no player invited or expected
  bool IsCleaning() const;                                              // about to become idle
  void Activate() { slotActive = true; }                                // lets the host choose a player to invite
  bool IsReadyValid() const override { return state == State::ReadyValid; }
  bool IsResultError() const override { return hasFailed; }

 private:
  struct Invite {
    enum class Type { None, UserId, Anyone, Initialized };  // Initialized: the player joined before the lobby opened
    Type type = Type::None;
    std::string key, msg;
  };

  Routine Follow() override;
  Routine HandleClick(Ref<GameObject> clicked) override;
  bool HandleJoinEvent(const JoinEvent& event) override;
  bool HandleQuit(const QuitEvent& event) override;
  bool HandleKickedEvent(const KickedEvent& event) override;
  bool HandleActivate(const ActivateEvent& /*event*/) override { return true; }

  bool Accepts(const JoinEvent& event) const;
  bool HasInvite() const { return invite.type != Invite::Type::None; }
  bool IsInGame() const;
  void InviteActor(const ActorData& player);
  void Show(State next);
  void Clear();
  void Leave(const std::string& reason);

  Routine ShowQuitReason();
  Routine SendInvite();
  Routine ChangeReservation(bool isReserved);
  Routine KickPlayer();
  Routine RunHandshake();

  Lobby lobby;
  State state = State::WaitingForSlotActivate;
  Invite invite;
  std::optional<std::string> quitReason;  // why the last player left or is being removed; reset once shown
  bool reservedSlot = true, slotActive = false, hasFailed = false;
};
