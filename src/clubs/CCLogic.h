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

// The signed-in player's country club: who they are there, what they may do, who wants to come in. For a player without
// a club each answers as if nothing was there.
namespace CCLogic {
inline constexpr int PURCHASE_COST = 50;  // credits, for a club of one's own

bool IsInClub();
std::int32_t GetClubId();  // 0: none
bool IsMemberOfClubWithClubId(std::int32_t csClubId);
std::string GetClubPublicName();
std::map<std::string, std::string> GetEventClubData();  // what reports about clubs say of the player's own
std::string GetClubTier(int clubLevel);                 // as reports group clubs

// What the player's title allows
bool IsClubAdministrator();  // its owner or a director
bool CanInvitePlayers();
bool CanUpdateMessage();

// Who asks the player to join, and who wants to join their club
int CCInvitationsCount();
void UpdateCCInvitations(const std::vector<CountryClubInvitation>& invitations);
void HandleCCInvitationEvent(const CountryClubInvitationEvent& event);
void RemoveCCInvite(const Guid& inviteCode);
void ForgetMemberRequests();
inline ProcessWide<Event<void()>> OnInvitationsAdded;  // or removed

// The contest with another club
inline constexpr float kWinningClubBonus = 0.15F, kLosingClubBonus = 0.05F;  // of the experience and of the coins
inline constexpr int kWinningCoinsBonusAddOn = 2000, kLosingCoinsBonusAddOn = 200;
bool TurfWarEnabled();
const TurfWarData* FindTurfWarData();      // of one that isn't over
TurfWarData::TurfWarState TurfWarState();  // of the club's running contest
bool canActivateTurfWar();
bool hasActiveClashAndTurfState();
bool hasLastMatchTurfWarData();
inline ProcessWide<Event<void()>> OnClubEventExpired;  // its countdown has run out on some screen
inline void ClubEventHasExpired() { OnClubEventExpired->Raise(); }

// The club's own tournaments
int CustomPurse(const std::string& typed);  // 0: no number
std::vector<StrokePlayType> AvailableStrokePlayTypesForTournaments();
std::string StrokePlayImageUrl(const std::string& courseId, StrokePlayType holes);
std::string SkillChallengeImageUrl(std::size_t index, const std::string& courseId);
}  // namespace CCLogic
