/*
 * Searches for clubs, lets players join them, and handles invitations and requests. A club's
 * "looking" value steers the joining: 2 admits at once, another value but 0 files a request, and 0
 * refuses. Open invitations and requests are "invited" and "asks" children of the club's node, so
 * the lists are made by walking through clubs, and a request finds its club as its parent. A
 * player belongs to one club at a time, which the joining functions test before they change
 * anything.
 */
#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Clubs.h"
#include "world/ClubRecords.h"
#include "world/ClubRequests.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

void WriteClubs(const StoreCall& call, Reply& reply, ClubForm form, const std::vector<pugi::xml_node>& clubs) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCountryClubData");
  for (const auto club : clubs) DescribeClub(call.world, club, form, list.append_child("CountryClubData"));
  reply.body = ToText(document);
}

// 2 is what UpdateRecruiting stores for "AutoJoinEnabled". A club without the attribute reads as 0
// and isn't open.
bool IsOpenToAll(const pugi::xml_node& club) { return club.attribute("looking").as_int() == 2; }

// Serves two lists: friends who could be invited come with an empty invitation and get no
// InvitationId, while sent invitations carry theirs. Missing profile values fall back to those of
// a beginner, tier "Hack" and level 1.
void WriteInvitee(const Player& player, const std::string& invitation, pugi::xml_node list) {
  const auto profile = player.profile.first_child();
  auto invitee = list.append_child("CCInvitee");
  AddText(invitee, "CsUserId", std::to_string(player.csUserId));
  AddText(invitee, "UserId", player.userId);
  AddText(invitee, "Username", player.username);
  AddText(invitee, "Location", profile.attribute("Region").value());
  AddText(invitee, "Tier", profile.attribute("TierName").as_string("Hack"));
  AddText(invitee, "Level", profile.attribute("Level").as_string("1"));
  AddText(invitee, "AverageScore", profile.attribute("AverageScore").as_string("0"));
  if (!invitation.empty()) AddText(invitee, "InvitationId", invitation);
}

// The message is the club's recruiting text, not one stored with the request. A request without a
// time is shown as made just now.
void WriteRequest(const StoreCall& call, const pugi::xml_node& request, pugi::xml_node list) {
  auto entry = list.append_child("CCRequest");
  AddText(entry, "isInvite", AsksToJoin(request) ? "false" : "true");
  AddText(entry, "Id", IdOf(request));
  AddText(entry, "UtcCreated", WriteDate(request.attribute("at").as_llong(UtcMilliseconds())));
  AddText(entry, "Message", request.parent().attribute("recruiting").value());
  DescribeClub(call.world, request.parent(), ClubForm::Found, entry);
}

void CheckIsFree(const StoreCall& call) {
  if (ClubOf(call.world, *call.player)) throw StoreError{"CountryClub_AlreadyMember", "You are in a club already."};
}

// JoinClub reports a failure only by its result. Without the exception, callers would go on to
// tell the player that the joining worked.
void Join(const StoreCall& call, const pugi::xml_node& club) {
  if (!JoinClub(call.world, club, *call.player)) {
    throw StoreError{"CountryClub_AccessDenied", "This club is full. Another one will be glad to have you."};
  }
}

}  // namespace

// ---- Search
void FindClubs(StoreCall& call, Reply& reply) {
  const std::string name = LowerCase(Unescaped(Find(call.query, "name")));  // clients send it with XML's entities
  const std::string country = Find(call.query, "country");
  const bool onlyLooking = Find(call.query, "membersOnly") == "1";
  auto clubs = AllClubs(call.world);
  std::erase_if(clubs, [&](const pugi::xml_node& club) {
    // An empty name is found at position 0 of every text, so it keeps all clubs, just as an empty
    // country does.
    return LowerCase(club.attribute("name").value()).find(name) == name.npos ||
           (!country.empty() && country != club.attribute("country").value()) || (onlyLooking && !TakesMembers(club));
  });
  SortClubs(clubs, Find(call.query, "sort"), Find(call.query, "count"));
  WriteClubs(call, reply, ClubForm::Found, clubs);
}

void FindJoinableClubs(StoreCall& call, Reply& reply) {
  auto clubs = AllClubs(call.world);
  // Stricter than the "membersOnly" filter of the search: a club that wants to be asked first is
  // dropped as well, since the player couldn't join it at once.
  std::erase_if(clubs, [](const pugi::xml_node& club) { return !IsOpenToAll(club) || IsFull(club); });
  SortClubs(clubs, "TotalMembers", Find(call.query, "sampleSize"));
  WriteClubs(call, reply, ClubForm::Joinable, clubs);
}

// ---- Joining
void JoinNamedClub(StoreCall& call, Reply& reply) {
  const auto club = NamedClub(call);
  // Compares nodes, not names. A player without a club gives an empty node, which can't equal the
  // club because NamedClub throws rather than return an empty one.
  const bool isIn = ClubOf(call.world, *call.player) == club;  // repeated request after a lost reply
  if (!isIn) CheckIsFree(call);
  // A member who repeats the request gets "AutoJoined" again, even if the club has closed its
  // doors since then.
  if (isIn || IsOpenToAll(club)) {
    if (!isIn) Join(call, club);
    reply.body = "AutoJoined";
  } else if (club.attribute("looking").as_int()) {
    // Reached with a value such as 1. The player isn't a member yet; the request waits in the
    // club's node for an answer.
    AskToJoin(call.world, club, *call.player);
    reply.body = "Requested";
  } else {
    throw StoreError{"CountryClub_AccessDenied", "This club takes no new members at the moment."};
  }
}

// Takes the first fitting club in the order of the document, without sorting. The player joins
// before the club is described, so the reply shows the club as it is afterwards.
void JoinAnyClub(StoreCall& call, Reply& reply) {
  CheckIsFree(call);
  const auto club = call.world.clubs.first_child().find_child(
      [](const pugi::xml_node& one) { return IsOpenToAll(one) && !IsFull(one); });
  if (!club) throw StoreError{"CountryClub_ClubIdInvalid", "No club has a free place for you at the moment."};
  Join(call, club);
  pugi::xml_document document;
  DescribeClub(call.world, club, ClubForm::Joinable, document.append_child("CountryClubData"));
  reply.body = ToText(document);
}

// ---- Invitations and requests
void GetInvitableFriends(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCCInvitee");
  for (const Player* other : call.world.Everybody()) {
    const bool isFriend = other != call.player && call.player->TieTo(*other) == Tie::Friend;
    if (isFriend && !ClubOf(call.world, *other)) WriteInvitee(*other, "", list);
  }
  reply.body = ToText(document);
}

void GetSentInvitations(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCCInvitee");
  // A player without a club gives an empty node, which has no children, so the reply is an empty
  // list and no error. Invitations whose player can't be found are left out.
  for (const auto request : ClubOf(call.world, *call.player).children("invited")) {
    if (const Player* player = FindJoiningPlayer(call.world, request)) WriteInvitee(*player, IdOf(request), list);
  }
  reply.body = ToText(document);
}

void GetOwnInvitations(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto requests = document.append_child("CCRequests");
  const auto inbound = requests.append_child("Inbound"), outbound = requests.append_child("Outbound");
  for (const auto club : call.world.clubs.first_child().children("club")) {
    // Both kinds are looked up by username, and at most one entry of each kind is taken from a
    // club.
    for (const auto& [kind, list] : {std::pair("invited", inbound), {"asks", outbound}}) {
      const auto request = club.find_child_by_attribute(kind, "player", call.player->username.c_str());
      if (request) WriteRequest(call, request, list);
    }
  }
  reply.body = ToText(document);
}

// An unknown number is passed over without an error, so repeating a cancellation does no harm. The
// last argument, false, turns the request down.
void CancelRequest(StoreCall& call, Reply&) {
  const auto request = FindClubRequest(call.world, call.Field("invitationid"));
  if (request) AnswerClubRequest(call.world, request, *call.player, false);
}

void SendInvitations(StoreCall& call, Reply&) {
  const auto club = LedClub(call, "invite");
  // Either field may be used, and both are read as lists: "1004,1007" invites two players, "1004"
  // one.
  for (const char* field : {"inviteeCsUserId", "inviteeCsUserIds"}) {
    for (const std::string& number : Split(call.Field(field), ',')) {
      Player& invited = NamedPlayer(call, number);
      const auto theirs = ClubOf(call.world, invited);
      if (theirs == club) continue;  // already joined: a repeated request after a lost reply
      if (theirs) {
        throw StoreError{"CountryClub_AlreadyMember", "This player has already joined a club."};
      }
      InviteToClub(call.world, club, *call.player, invited);
    }
  }
}

}  // namespace localserver
