#pragma once
#include <memory>

#include "core/commands/BaseCommand.h"
#include "state/player/PlayerWide.h"

struct Invitation;

// Invitations to games, from wherever they arrive. Those that the player can accept are listed in the session, for two
// minutes.
namespace InvitationManager {
void Create();  // once, however often it is called

// Came, was taken back, ran out: the invitation's type says it. One that this client can't join is told of as expired
// and never listed; whoever owns the screen then quits it.
inline ProcessWide<Event<void(const std::shared_ptr<Invitation>&)>> onInviteEvents;
inline ProcessWide<Event<void()>> onInviteQuitReceived;           // the server knows that one was turned down
inline PlayerWide<std::shared_ptr<Invitation>> activeInvitation;  // whose game the player is about to join
Ref<BaseCommand> GetJoinCommand();  // for that one; it has no parent, and the caller runs it

void OnInvitationAccepted(const std::string& actorSessionId);  // Its game has been joined.

// The player doesn't wait for the rematch of this game. Its invitation is quit now, or when it comes, even after a
// restart.
void CancelRematch(const std::string& gameId);
std::string CancelledGameID();
void ClearCancelledGame();

enum class Quitting { ByPlayer, BehindThem };  // who asked for nothing is told of no failure
Routine SendQuitInviteRequest(Ref<BaseCommand> parent, std::string actorSessionId, std::string reason,
                              Quitting quitting = Quitting::ByPlayer);
std::shared_ptr<Invitation> GetInvitation(const std::string& actorSessionId);
std::shared_ptr<Invitation> GetRematchInvitation();
bool CheckValidInvitation(Invitation& invitation);  // This client can play its game; otherwise it may get a reason.
int CountFromPlayers();                             // whom the list can show
std::shared_ptr<Invitation> GetLastFromPlayer();
void RemoveInvitation(const std::string& actorSessionId);
}  // namespace InvitationManager
