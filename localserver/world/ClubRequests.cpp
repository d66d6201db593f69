#include "ClubRequests.h"

#include <algorithm>
#include <string_view>

#include "ClubRecords.h"
#include "Inbox.h"
#include "Ties.h"
#include "common/Codes.h"
#include "common/Xml.h"

namespace localserver {

namespace {

constexpr std::int64_t kBotDelay = 5 * 60 * 1000;

bool IsOfficer(const pugi::xml_node& member) {
  const std::string_view title = member.attribute("title").value();
  return title == "Owner" || title == "Director";
}

// Names the player who asks to join, or the member who invites.
void DescribeRequest(World& world, pugi::xml_node request, pugi::xml_node entry) {
  const auto club = request.parent();
  const char* source = AsksToJoin(request) ? "player" : "by";
  Set(entry, "InvitationCode", IdOf(request));
  Set(entry, "Type", AsksToJoin(request) ? "MemberRequest" : "Invitation");
  Set(entry, "CountryClub", club.attribute("name").value());
  Set(entry, "CsCountryClubId", club.attribute("id").value());
  Set(entry, "ImageURL", club.attribute("logo").value());
  Set(entry, "IsCancelled", "false");
  if (const Player* player = world.FindByName(request.attribute(source).value())) {
    Set(entry, "Username", player->username);
    Set(entry, "UserID", player->userId);
  }
}

void TellOfRequest(World& world, const pugi::xml_node& request, Player& player, bool isCancelled = false) {
  if (player.IsBot()) return;
  pugi::xml_document event;
  auto pushed = event.append_child("e");
  Set(pushed, "Code", kClubInvitation);
  DescribeRequest(world, request, pushed);
  pushed.attribute("UserID").set_name("UserId");
  if (isCancelled) Set(pushed, "IsCancelled", "true");
  player.events.push_back(ToText(event));
  HoldMissedEvents(player, player.events.size() - 1);
}
void NotifyOfficers(World& world, const pugi::xml_node& request, bool isCancelled = false) {
  for (const auto member : request.parent().children("member")) {
    Player* officer = IsOfficer(member) ? world.FindByName(member.attribute("player").value()) : nullptr;
    if (officer) TellOfRequest(world, request, *officer, isCancelled);
  }
}

pugi::xml_node Add(pugi::xml_node club, const char* kind, const Player& player) {
  auto request = club.append_child(kind);
  Set(request, "player", player.username);
  Set(request, "id", RandomId());
  Set(request, "at", UtcMilliseconds());
  return request;
}

bool IsOpen(const pugi::xml_node& club, const char* kind, const Player& player) {
  return bool(club.find_child_by_attribute(kind, "player", player.username.c_str()));
}

}  // namespace

bool AsksToJoin(const pugi::xml_node& request) { return request.name() == std::string_view("asks"); }

Player* FindJoiningPlayer(World& world, const pugi::xml_node& request) {
  return world.FindByName(request.attribute("player").value());
}

std::string IdOf(pugi::xml_node request) {
  if (!request.attribute("id")) Set(request, "id", RandomId());
  return request.attribute("id").value();
}

pugi::xml_node FindClubRequest(const World& world, const std::string& id) {
  for (const auto club : world.clubs.first_child().children("club")) {
    for (const char* kind : {"asks", "invited"}) {
      if (const auto request = club.find_child_by_attribute(kind, "id", id.c_str())) return request;
    }
  }
  return {};
}

void AskToJoin(World& world, pugi::xml_node club, const Player& player) {
  if (IsOpen(club, "asks", player)) return;
  NotifyOfficers(world, Add(club, "asks", player));
}

void InviteToClub(World& world, pugi::xml_node club, const Player& player, Player& invited) {
  if (ClubOf(world, invited) || IsOpen(club, "invited", invited)) return;
  if (invited.TieTo(player) == Tie::Blocked) return;  // ignored, so that nobody learns of the block
  if (invited.IsBot()) {
    JoinClub(world, club, invited);
    return;
  }
  auto request = Add(club, "invited", invited);
  Set(request, "by", player.username);
  TellOfRequest(world, request, invited);
}

void RemoveClubRequest(World& world, pugi::xml_node request) {
  if (AsksToJoin(request)) NotifyOfficers(world, request, /*isCancelled=*/true);
  request.parent().remove_child(request);
}

ClubAnswer AnswerClubRequest(World& world, pugi::xml_node request, const Player& who, bool isAccepted) {
  auto club = request.parent();
  const bool isOwn = request.attribute("player").value() == who.username, isAsked = isOwn != AsksToJoin(request);
  const bool mayAnswer = isOwn || IsAllowed(club, who, AsksToJoin(request) ? "approve" : "invite");
  if (!mayAnswer || (isAccepted && !isAsked)) return ClubAnswer::NotTheirs;
  Player* player = FindJoiningPlayer(world, request);
  if (!isAccepted) {
    if (!isOwn && !isAsked && player) TellOfRequest(world, request, *player, /*isCancelled=*/true);
    RemoveClubRequest(world, request);
    return ClubAnswer::Done;
  }
  if (!player || ClubOf(world, *player)) return ClubAnswer::IsMember;
  if (!JoinClub(world, club, *player)) return ClubAnswer::Full;
  if (!isOwn) PostClubWelcome(world, *player, club);
  return ClubAnswer::Done;
}

void ListClubRequests(World& world, const Player& player, pugi::xml_node list) {
  for (const auto club : world.clubs.first_child().children("club")) {
    for (const auto request : club.children("invited")) {
      if (request.attribute("player").value() == player.username) {
        DescribeRequest(world, request, list.append_child("e"));
      }
    }
    if (!IsOfficer(MemberOf(club, player))) continue;
    for (const auto request : club.children("asks")) DescribeRequest(world, request, list.append_child("e"));
  }
}

void AnswerForBots(World& world) {
  const std::int64_t now = UtcMilliseconds();
  if (now < world.nextClubAnswer) return;
  world.nextClubAnswer = now + kBotDelay;
  for (const auto club : world.clubs.first_child().children("club")) {
    const auto head = club.find_child_by_attribute("member", "title", "Owner");
    const Player* owner = world.FindByName(head.attribute("player").value());
    if (!owner || !owner->IsBot() || IsFull(club)) continue;
    for (auto request = club.child("asks"); request;) {
      const auto next = request.next_sibling("asks");
      const Player* player = FindJoiningPlayer(world, request);
      const std::int64_t due = request.attribute("at").as_llong() + kBotDelay;
      if (player && !player->IsBot()) {
        if (due <= now) {
          AnswerClubRequest(world, request, *owner, true);
        } else {
          world.nextClubAnswer = std::min(world.nextClubAnswer, due);
        }
      }
      request = next;
    }
  }
}

}  // namespace localserver
