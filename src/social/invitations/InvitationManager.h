#pragma once
#include <memory>

#include "core/commands/BaseCommand.h"
#include "state/player/PlayerWide.h"

struct Invitation;

// Receives invitations to games. Those that the player can accept are listed in the session for two minutes.
namespace InvitationManager {
void Create();  // does nothing if called again

// Raised when an invitation arrives, is cancelled or expires; see its type. Invitations that this client can't join are
// announced as expired, never listed, and quit by the current screen.
inline ProcessWide<Event<void(const std::shared_ptr<Invitation>&)>> onInviteEvents;
inline ProcessWide<Event<void()>> onInviteQuitReceived;           // the server has received a refusal
inline PlayerWide<std::shared_ptr<Invitation>> activeInvitation;  // the player is about to join its game
Ref<BaseCommand> GetJoinCommand();  // joins the game of `activeInvitation`; has no parent, the caller runs it

void OnInvitationAccepted(const std::string& actorSessionId);  // call after joining its game

// Declines the rematch of this game. Its invitation is quit now or when it arrives, even after a restart.
void CancelRematch(const std::string& gameId);
std::string CancelledGameID();
void ClearCancelledGame();

enum class Quitting { ByPlayer, BehindThem };  // only ByPlayer shows progress and failures
Routine SendQuitInviteRequest(Ref<BaseCommand> parent, std::string actorSessionId, std::string reason,
                              Quitting quitting = Quitting::ByPlayer);
std::shared_ptr<Invitation> GetInvitation(const std::string& actorSessionId);
std::shared_ptr<Invitation> GetRematchInvitation();
bool CheckValidInvitation(Invitation& invitation);  // whether this client can play the game; may set `quitReason`
int CountFromPlayers();                             // those whose inviter is known
std::shared_ptr<Invitation> GetLastFromPlayer();
void RemoveInvitation(const std::string& actorSessionId);
}  // namespace InvitationManager
