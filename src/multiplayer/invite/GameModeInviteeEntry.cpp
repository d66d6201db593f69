/*
 * Fills a row with a player's name and a status color: grey if offline, even when also busy,
 * otherwise red if busy, else green.
 */
#include "multiplayer/invite/GameModeInviteeEntry.h"

#include "ui/look/ColorLogic.h"

void GameModeInviteeEntry::Init(const ActorData& actorData) {
  actor = actorData;
  inviteeName->SetText(actor.username);
  onlineStatus->SetColor(!actor.Has(ActorStatusFlags::Online) ? ColorLogic::MidToneGrey
                         : actor.Has(UserConditions::Busy)    ? ColorLogic::Red
                                                              : ColorLogic::JexGreen);
}
