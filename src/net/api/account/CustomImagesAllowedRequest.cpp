/*
 * Stores the inverted answer as the current player's ban flag, if there is a player.
 */
#include "net/api/account/CustomImagesAllowedRequest.h"

#include "state/player/PlayerLogic.h"

void CustomImagesAllowedRequest::OnResponse(const WWWWrapper&) {
  if (const auto& player = PlayerLogic::CurrentPlayer()) player->isUserBannedFromCustomAvatar = !*response;
}
