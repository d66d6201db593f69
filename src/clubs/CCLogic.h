#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "events/TurfWarData.h"

enum class StrokePlayType;
struct CountryClubInvitation;
struct CountryClubInvitationEvent;
struct Guid;

// The signed-in player's country club: membership, permissions, invitations and contests. Without a club, the functions
// about it return false, 0 or an empty value.
namespace CCLogic {
inline constexpr int PURCHASE_COST = 50;  // credits, to found a club

bool IsInClub();
std::int32_t GetClubId();  // 0: none
bool IsMemberOfClubWithClubId(std::int32_t csClubId);
std::string GetClubPublicName();
std::map<std::string, std::string> GetEventClubData();  // analytics parameters
std::string GetClubTier(int clubLevel);                 // level group for analytics

// Permissions
bool IsClubAdministrator();  // owner or director
bool CanInvitePlayers();
bool CanUpdateMessage();

// Invitations to clubs, and requests to join the player's club
int CCInvitationsCount();
void UpdateCCInvitations(const std::vector<CountryClubInvitation>& invitations);
void HandleCCInvitationEvent(const CountryClubInvitationEvent& event);
void RemoveCCInvite(const Guid& inviteCode);
void ForgetMemberRequests();
inline ProcessWide<Event<void()>> OnInvitationsAdded;  // or removed

// Turf war against another club
inline constexpr float kWinningClubBonus = 0.15F, kLosingClubBonus = 0.05F;  // share of the experience and coins
inline constexpr int kWinningCoinsBonusAddOn = 2000, kLosingCoinsBonusAddOn = 200;
bool TurfWarEnabled();
const TurfWarData* FindTurfWarData();      // null if there is no data or the war is over
TurfWarData::TurfWarState TurfWarState();  // None if FindTurfWarData() is null
bool canActivateTurfWar();
bool hasActiveClashAndTurfState();
bool hasLastMatchTurfWarData();
inline ProcessWide<Event<void()>> OnClubEventExpired;  // a contest's countdown has ended on some screen
inline void ClubEventHasExpired() { OnClubEventExpired->Raise(); }

// The club's own tournaments
int CustomPurse(const std::string& typed);  // 0 if not a number
std::vector<StrokePlayType> AvailableStrokePlayTypesForTournaments();
std::string StrokePlayImageUrl(const std::string& courseId, StrokePlayType holes);
std::string SkillChallengeImageUrl(std::size_t index, const std::string& courseId);
}  // namespace CCLogic
