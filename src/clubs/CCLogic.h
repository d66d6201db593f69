#pragma once
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "events/TurfWarData.h"

struct CountryClubInvitation;
struct CountryClubInvitationEvent;

// Facts about the signed-in player's country club.
namespace CCLogic {
bool IsClubAdministrator();  // its owner or a director

// Who asks the player to join, and who wants to join their club
void UpdateCCInvitations(const std::vector<CountryClubInvitation>& invitations);
void HandleCCInvitationEvent(const CountryClubInvitationEvent& event);
inline ProcessWide<Event<void()>> OnInvitationsAdded;

// The contest with another club
bool TurfWarEnabled();
const TurfWarData* FindTurfWarData();      // of one that isn't over
TurfWarData::TurfWarState TurfWarState();  // of the club's running contest
bool canActivateTurfWar();
inline ProcessWide<Event<void()>> OnClubEventExpired;
}  // namespace CCLogic
