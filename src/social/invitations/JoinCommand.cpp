#include "menu/TopMainMenuCommand.h"
#include "multiplayer/GameDeepLinks.h"
#include "social/invitations/InvitationManager.h"
#include "venue/VelmoraDeepLinks.h"

// The main menu knows how each kind of game is joined, and is there for the player when joining fails.
Ref<BaseCommand> InvitationManager::GetJoinCommand() {
  const std::shared_ptr<Invitation>& invitation = *activeInvitation;
  if (!invitation) return TopMainMenuCommand::Create(nullptr, nullptr);
  if (invitation->IsVelmoraInvite()) {
    const auto link = std::make_shared<JoinVelmoraGameDeepLink>();
    link->actorSessionId = invitation->actorSessionId;
    return TopMainMenuCommand::Create(nullptr, link);
  }
  const auto link = std::make_shared<JoinMPGameDeepLink>();
  link->invitation = invitation;
  return TopMainMenuCommand::Create(nullptr, link);
}
