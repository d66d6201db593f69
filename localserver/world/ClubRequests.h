#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

namespace localserver {

// Open requests are children of the club: "asks" from players who want to join, answered by the club's officers, and
// "invited", answered by the invited players.

bool AsksToJoin(const pugi::xml_node& request);                          // false: an invitation
Player* FindJoiningPlayer(World& world, const pugi::xml_node& request);  // none: the account is gone
std::string IdOf(pugi::xml_node request);                                // creates one for requests from older worlds
pugi::xml_node FindClubRequest(const World& world, const std::string& id);

void AskToJoin(World& world, pugi::xml_node club, const Player& player);  // notifies the owner and the directors

void RemoveClubRequest(World& world, pugi::xml_node request);  // and from the officers' lists

// Bots join at once; real players get an invitation.
void InviteToClub(World& world, pugi::xml_node club, const Player& player, Player& invited);

// Both sides can decline or withdraw a request, but only the side that was asked can accept.
enum class ClubAnswer { Done, NotTheirs, Full, IsMember };
ClubAnswer AnswerClubRequest(World& world, pugi::xml_node request, const Player& who, bool isAccepted);

// The invitations of a player, and for an owner or director also those who ask to join, as elements "e".
void ListClubRequests(World& world, const Player& player, pugi::xml_node list);

// Bots that own a club accept requests to join after five minutes.
void AnswerForBots(World& world);

}  // namespace localserver
