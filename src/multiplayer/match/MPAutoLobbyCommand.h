#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Enumeration.h"

struct GameRoomResponse;
struct GetProfileResponse;
struct MpLobbyShootoutsNavSession;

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

  Event<void(const GetProfileResponse&)> OnOpponentProfileLoaded;  // once for each opponent
  bool isRematch = false;                                          // set before it runs

  Result result = Result::Failed;
  FailureReason failureReason = FailureReason::None;
  std::string quitReason;  // of whoever left last: a key of the string table, or a finished text
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // of the game

 private:
  Routine RunInternal() override;
};
