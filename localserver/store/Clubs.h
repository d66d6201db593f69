#pragma once
#include "store/StoreServer.h"

// Clubs.cpp: founding, finding, joining and leading them

// The player's own club, if their title allows it: "invite" and the like; without a permission only the owner may.
pugi::xml_node LedClub(const StoreCall& call, const char* permission = "");  // throws StoreError

void FindClubs(StoreCall& call, Reply& reply);
void FindJoinableClubs(StoreCall& call, Reply& reply);
void CreateClub(StoreCall& call, Reply& reply);
void CloseClub(StoreCall& call, Reply& reply);
void TransferClub(StoreCall& call, Reply& reply);
void JoinNamedClub(StoreCall& call, Reply& reply);
void JoinAnyClub(StoreCall& call, Reply& reply);
void QuitClub(StoreCall& call, Reply& reply);
void UpdateMember(StoreCall& call, Reply& reply);
void RemoveMember(StoreCall& call, Reply& reply);
void CountActiveMembers(StoreCall& call, Reply& reply);
void CheckPermissions(StoreCall& call, Reply& reply);
void UpdatePermissions(StoreCall& call, Reply& reply);
void UpdateRecruiting(StoreCall& call, Reply& reply);
void UpdateClubMessage(StoreCall& call, Reply& reply);
void UpdateClubLogo(StoreCall& call, Reply& reply);
void GetInvitableFriends(StoreCall& call, Reply& reply);
void GetPendingRequests(StoreCall& call, Reply& reply);
void GetOwnInvitations(StoreCall& call, Reply& reply);
void CancelRequest(StoreCall& call, Reply& reply);
void SendInvitations(StoreCall& call, Reply& reply);

// ClubCourses.cpp: what they put together, and the tournaments they hold
void GetVirtualCourses(StoreCall& call, Reply& reply);
void CreateCourse(StoreCall& call, Reply& reply);
void UpdateCourse(StoreCall& call, Reply& reply);
void DeleteCourse(StoreCall& call, Reply& reply);
void CreateClubTournament(StoreCall& call, Reply& reply);
