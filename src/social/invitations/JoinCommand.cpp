#include "core/NotBuilt.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/GameDeepLinks.h"
#include "social/invitations/InvitationManager.h"
#include "venue/VelmoraDeepLinks.h"

// Only a game with a lobby needs the main menu. The others take that way too while their commands can't stand alone.
Ref<BaseCommand> InvitationManager::GetJoinCommand() {
  const std::shared_ptr<Invitation>& invitation = *activeInvitation;
  if (!invitation) return TopMainMenuCommand::Create(nullptr, nullptr);
  if (invitation->IsVelmoraInvite()) {
    NotBuilt("venues: joining straight from a game, with a `JoinVelmoraGameCommand` that has no parent");
    const auto link = std::make_shared<JoinVelmoraGameDeepLink>();
    link->actorSessionId = invitation->actorSessionId;
    return TopMainMenuCommand::Create(nullptr, link);
  }
  if (invitation->UseAutoLobby()) {
    NotBuilt("multiplayer: joining straight from a game, with a `JoinMpGameCommand` that has no parent");
  }
  const auto link = std::make_shared<JoinMPGameDeepLink>();
  link->invitation = invitation;
  return TopMainMenuCommand::Create(nullptr, link);
}
