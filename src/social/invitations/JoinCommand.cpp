#include "core/NotBuilt.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "social/invitations/InvitationManager.h"
#include "venue/VelmoraDeepLinks.h"

// Only a game with a lobby needs the main menu. A venue's takes that way too while its command can't stand alone.
Ref<BaseCommand> InvitationManager::GetJoinCommand() {
  const std::shared_ptr<Invitation>& invitation = *activeInvitation;
  if (!invitation) return TopMainMenuCommand::Create(nullptr, nullptr);
  if (invitation->IsVelmoraInvite()) {
    NotBuilt("venue: joining straight from a game, with a `JoinVelmoraGameCommand` that has no parent");
    const auto link = std::make_shared<JoinVelmoraGameDeepLink>();
    link->actorSessionId = invitation->actorSessionId;
    return TopMainMenuCommand::Create(nullptr, link);
  }
  if (invitation->UseAutoLobby()) return JoinMpGameCommand::Create(nullptr, invitation->actorSessionId);
  const auto link = std::make_shared<JoinMPGameDeepLink>();
  link->invitation = invitation;
  return TopMainMenuCommand::Create(nullptr, link);
}
