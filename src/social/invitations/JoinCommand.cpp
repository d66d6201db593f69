#include "menu/TopMainMenuCommand.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "venue/entry/JoinVelmoraGameCommand.h"

// Only a game with a lobby needs the main menu.
Ref<BaseCommand> InvitationManager::GetJoinCommand() {
  const std::shared_ptr<Invitation>& invitation = *activeInvitation;
  if (!invitation) return TopMainMenuCommand::Create(nullptr, nullptr);
  if (invitation->IsVelmoraInvite()) {
    return JoinVelmoraGameCommand::Create(nullptr, invitation->actorSessionId, true);
  }
  if (invitation->UseAutoLobby()) return JoinMpGameCommand::Create(nullptr, invitation->actorSessionId);
  const auto link = std::make_shared<JoinMPGameDeepLink>();
  link->invitation = invitation;
  return TopMainMenuCommand::Create(nullptr, link);
}
