#pragma once
#include "store/StoreServer.h"

namespace localserver {

// Clubs.cpp: management

pugi::xml_node NamedClub(const StoreCall& call);  // by the path; these throw StoreError
pugi::xml_node OwnClub(const StoreCall& call);
Player& NamedPlayer(const StoreCall& call, const std::string& csUserId);
// The player's own club, if their title has the permission, such as "invite"; "" allows only the owner.
pugi::xml_node LedClub(const StoreCall& call, const char* permission = "");

void CloseClub(StoreCall& call, Reply& reply);
void TransferClub(StoreCall& call, Reply& reply);
void QuitClub(StoreCall& call, Reply& reply);
void UpdateMember(StoreCall& call, Reply& reply);
void RemoveMember(StoreCall& call, Reply& reply);
void CountActiveMembers(StoreCall& call, Reply& reply);
void CheckPermissions(StoreCall& call, Reply& reply);
void UpdatePermissions(StoreCall& call, Reply& reply);
void UpdateRecruiting(StoreCall& call, Reply& reply);
void UpdateClubMessage(StoreCall& call, Reply& reply);

// ClubFounding.cpp
void CheckClubName(StoreCall& call, Reply& reply);
void CreateClub(StoreCall& call, Reply& reply);
void ListClubImages(StoreCall& call, Reply& reply);
void UpdateClubLogo(StoreCall& call, Reply& reply);

// ClubJoining.cpp: finding a club, entering it, and being invited
void FindClubs(StoreCall& call, Reply& reply);
void FindJoinableClubs(StoreCall& call, Reply& reply);
void JoinNamedClub(StoreCall& call, Reply& reply);
void JoinAnyClub(StoreCall& call, Reply& reply);
void GetInvitableFriends(StoreCall& call, Reply& reply);
void GetSentInvitations(StoreCall& call, Reply& reply);
void GetOwnInvitations(StoreCall& call, Reply& reply);
void CancelRequest(StoreCall& call, Reply& reply);
void SendInvitations(StoreCall& call, Reply& reply);

// ClubCourses.cpp: courses that clubs put together
void GetVirtualCourses(StoreCall& call, Reply& reply);
void CreateCourse(StoreCall& call, Reply& reply);
void UpdateCourse(StoreCall& call, Reply& reply);
void DeleteCourse(StoreCall& call, Reply& reply);

// ClubTournaments.cpp: tournaments that clubs hold
void GetClubTournamentSettings(StoreCall& call, Reply& reply);
void GetTournamentCourses(StoreCall& call, Reply& reply);
void CreateClubTournament(StoreCall& call, Reply& reply);

}  // namespace localserver
