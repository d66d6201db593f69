#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

// Who may become a member, once somebody says yes: a club's children "asks" are players who want to join, and its
// officers answer them. Those "invited" answer themselves.

bool AsksToJoin(const pugi::xml_node& request);                     // rather than being invited
Player* WhoWouldJoin(World& world, const pugi::xml_node& request);  // none: the account is gone
std::string IdOf(pugi::xml_node request);                           // older worlds have requests without one
pugi::xml_node FindClubRequest(const World& world, const std::string& id);

void AskToJoin(World& world, pugi::xml_node club, const Player& player);  // its owner and directors hear of it

void RemoveClubRequest(World& world, pugi::xml_node request);  // its officers no longer see it

// Company agrees at once, others find the invitation in their list.
void InviteToClub(World& world, pugi::xml_node club, const Player& player, Player& invited);

// Both sides can say no, and so withdraw what they began. Only the one that was asked can say yes.
enum class ClubAnswer { Done, NotTheirs, Full, IsMember };
ClubAnswer AnswerClubRequest(World& world, pugi::xml_node request, const Player& who, bool isAccepted);

// The invitations of a player, and for an owner or director also those who ask to join, as elements "e".
void ListClubRequests(World& world, const Player& player, pugi::xml_node list);

// Who leads a club and is company lets those in who have asked five minutes ago.
void AnswerForCompany(World& world);
