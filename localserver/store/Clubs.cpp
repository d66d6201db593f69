#include "store/Clubs.h"

#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "world/ClubRecords.h"
#include "world/Prepared.h"
#include "world/Purse.h"

namespace {

constexpr int kPrice = 50;

// "/countryclub/member/1004/remove" names its player, "/countryclub/301/join" its club.
std::string NumberIn(const std::string& path) {
  const auto start = path.find_first_of("0123456789");
  return start == path.npos ? "" : path.substr(start, path.find('/', start) - start);
}

pugi::xml_node NamedClub(const StoreCall& call) {
  const auto club = FindClub(call.world, NumberIn(call.path));
  if (!club) throw StoreError{"CountryClub_ClubIdInvalid", "There is no such club."};
  return club;
}

pugi::xml_node OwnClub(const StoreCall& call) {
  const auto club = ClubOf(call.world, *call.player);
  if (!club) throw StoreError{"CountryClub_NotMember", "The player is in no club."};
  return club;
}

Player& NamedPlayer(const StoreCall& call, const std::string& csUserId) {
  Player* player = call.world.FindByNumber(csUserId);
  if (!player) throw StoreError{"CountryClub_UserNotFound", "There is no such player."};
  return *player;
}

pugi::xml_node NamedMember(const StoreCall& call, const pugi::xml_node& club, const std::string& csUserId) {
  const auto member = MemberOf(club, NamedPlayer(call, csUserId));
  if (!member) throw StoreError{"CountryClub_UserNotFound", "The player isn't in the club."};
  return member;
}

template <typename Filter>
void WriteClubs(StoreCall& call, Reply& reply, ClubForm form, Filter isWanted) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCountryClubData");
  for (const auto club : call.world.clubs.first_child().children("club")) {
    if (isWanted(club)) DescribeClub(call.world, club, form, list.append_child("CountryClubData"));
  }
  reply.body = ToText(document);
}

bool IsOpenToAll(const pugi::xml_node& club) { return club.attribute("looking").as_int() == 2; }

void WriteInvitee(const Player& player, pugi::xml_node list) {
  const auto profile = player.profile.first_child();
  auto invitee = list.append_child("CCInvitee");
  AddText(invitee, "CsUserId", std::to_string(player.csUserId));
  AddText(invitee, "UserId", player.userId);
  AddText(invitee, "Username", player.username);
  AddText(invitee, "Location", profile.attribute("Region").value());
  AddText(invitee, "Tier", profile.attribute("TierName").as_string("Hack"));
  AddText(invitee, "Level", profile.attribute("Level").as_string("1"));
  AddText(invitee, "AverageScore", profile.attribute("AverageScore").as_string("0"));
}

void WriteRequest(StoreCall& call, const pugi::xml_node& club, const std::string& id, pugi::xml_node list) {
  auto request = list.append_child("CCRequest");
  AddText(request, "isInvite", list.name() == std::string("Inbound") ? "true" : "false");
  AddText(request, "Id", id);
  AddText(request, "UtcCreated", WriteDate(UtcMilliseconds()));
  DescribeClub(call.world, club, ClubForm::Found, request);
}

}  // namespace

pugi::xml_node LedClub(const StoreCall& call, const char* permission) {
  const auto club = OwnClub(call);
  if (!IsAllowed(club, *call.player, permission)) {
    throw StoreError{"CountryClub_AccessDenied", "The player's title doesn't allow it."};
  }
  return club;
}

void FindClubs(StoreCall& call, Reply& reply) {
  const std::string name = LowerCase(Find(call.query, "name")), country = Find(call.query, "country");
  int left = std::atoi(Find(call.query, "count").c_str());
  WriteClubs(call, reply, ClubForm::Found, [&](const pugi::xml_node& club) {
    return LowerCase(club.attribute("name").value()).find(name) != name.npos &&
           (country.empty() || country == club.attribute("country").value()) &&
           (Find(call.query, "membersOnly") != "1" || club.attribute("looking").as_int()) && left-- > 0;
  });
}

void FindJoinableClubs(StoreCall& call, Reply& reply) { WriteClubs(call, reply, ClubForm::Joinable, IsOpenToAll); }

void CreateClub(StoreCall& call, Reply& reply) {
  call.CheckCaptcha();
  const auto profile = call.player->profile.first_child();
  if (ClubOf(call.world, *call.player)) throw StoreError{"CountryClub_AlreadyMember", "The player is in a club."};
  if (call.Field("clubName").empty()) throw StoreError{"CountryClub_NameMissing", "The club needs a name."};
  if (profile.attribute("TierName").as_string("Hack") == std::string("Hack")) {
    throw StoreError{"CountryClub_TierInvalid", "The player's tier is too low."};
  }
  if (!Pay(*call.player, "Credits", kPrice)) throw StoreError{"CountryClub_InsufficientCredits", "Too few credits."};
  auto clubs = call.world.clubs.first_child();
  const int id = clubs.last_child().attribute("id").as_int() + 1;
  auto club = clubs.append_copy(clubs.child("new"));
  club.set_name("club");
  Set(club, "id", id);
  Set(club, "name", call.Field("clubName"));
  Set(club, "created", WriteDate(UtcMilliseconds()));
  JoinClub(call.world, club, *call.player, "Owner");
  reply.body = "<int>" + std::to_string(id) + "</int>";
}

void CloseClub(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  auto club = LedClub(call);
  club.parent().remove_child(club);
}

void TransferClub(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  const auto club = LedClub(call);
  const auto receiver = NamedMember(call, club, call.Field("receiver"));
  Set(MemberOf(club, *call.player), "title", "Director");
  Set(receiver, "title", "Owner");
}

void JoinNamedClub(StoreCall& call, Reply& reply) {
  auto club = NamedClub(call);
  if (IsOpenToAll(club)) {
    JoinClub(call.world, club, *call.player);
    reply.body = "AutoJoined";
    return;
  }
  if (!club.find_child_by_attribute("asks", "player", call.player->username.c_str())) {
    auto request = club.append_child("asks");
    Set(request, "player", call.player->username);
    Set(request, "id", RandomId());
  }
  reply.body = "Requested";
}

void JoinAnyClub(StoreCall& call, Reply& reply) {
  const auto club = call.world.clubs.first_child().find_child(IsOpenToAll);
  if (!club) throw StoreError{"CountryClub_ClubIdInvalid", "No club takes players at once."};
  JoinClub(call.world, club, *call.player);
  pugi::xml_document document;
  DescribeClub(call.world, club, ClubForm::Joinable, document.append_child("CountryClubData"));
  reply.body = ToText(document);
}

void QuitClub(StoreCall& call, Reply&) {
  OwnClub(call);
  LeaveClub(call.world, *call.player);
}

void UpdateMember(StoreCall& call, Reply&) {
  Set(NamedMember(call, LedClub(call), NumberIn(call.path)), "title", call.Field("title"));
}

void RemoveMember(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  const auto club = LedClub(call, "approve");
  if (NamedMember(call, club, NumberIn(call.path)).attribute("title").value() == std::string("Owner")) {
    throw StoreError{"CountryClub_AccessDenied", "The owner stays."};
  }
  LeaveClub(call.world, NamedPlayer(call, NumberIn(call.path)));
}

void CountActiveMembers(StoreCall& call, Reply& reply) {
  const auto members = NamedClub(call).children("member");
  reply.body = "<int>" + std::to_string(std::distance(members.begin(), members.end())) + "</int>";
}

void CheckPermissions(StoreCall& call, Reply& reply) {
  const auto club = ClubOf(call.world, *call.player);
  pugi::xml_document document;
  auto dictionary = document.append_child("dictionary");
  for (std::string name : Split(call.Field("permissions"), ',')) {
    auto item = dictionary.append_child("item");
    AddText(item.append_child("key"), "string", name);
    name[0] = static_cast<char>(std::tolower(static_cast<unsigned char>(name[0])));
    AddText(item.append_child("value"), "boolean", club && IsAllowed(club, *call.player, name) ? "true" : "false");
  }
  reply.body = ToText(document);
}

void UpdatePermissions(StoreCall& call, Reply&) {
  const auto may = LedClub(call).child("may");
  for (const auto& [permission, titles] : call.form) Set(may, permission, titles);
}

void UpdateRecruiting(StoreCall& call, Reply&) {
  const auto club = LedClub(call);
  const std::string looking = call.Field("looking");
  Set(club, "looking", looking == "AutoJoinEnabled" ? 2 : looking == "AutoJoinDisabled" ? 1 : 0);
  if (Has(call.form, "message")) Set(club, "recruiting", call.Field("message"));
}

void UpdateClubMessage(StoreCall& call, Reply&) { Set(LedClub(call, "message"), "message", call.Field("message")); }

void UpdateClubLogo(StoreCall& call, Reply& reply) {
  const auto club = LedClub(call);
  for (const auto& [field, fact] : {std::pair("selectedLogo", "logo"), {"selectedHeader", "header"}}) {
    if (Has(call.form, field)) Set(club, fact, call.Field(field));
  }
  reply.body = "<GoogleSafeSearchResponse><ImagePath>" + std::string(club.attribute("logo").value()) +
               "</ImagePath><Result>Accepted</Result></GoogleSafeSearchResponse>";
}

void GetInvitableFriends(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCCInvitee");
  for (const Player* other : call.world.Everybody()) {
    const bool isFriend = other != call.player && call.player->TieTo(*other) == Tie::Friend;
    if (isFriend && !ClubOf(call.world, *other)) WriteInvitee(*other, list);
  }
  reply.body = ToText(document);
}

void GetPendingRequests(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfCCInvitee");
  for (const auto asks : ClubOf(call.world, *call.player).children("asks")) {
    if (const Player* player = call.world.FindByName(asks.attribute("player").value())) WriteInvitee(*player, list);
  }
  reply.body = ToText(document);
}

void GetOwnInvitations(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto requests = document.append_child("CCRequests");
  auto inbound = requests.append_child("Inbound"), outbound = requests.append_child("Outbound");
  const auto invitations = Kept(call.world, *call.player, "GetCountryClubInvitations").child("Invitations");
  for (const auto invitation : invitations.children()) {
    const auto club = FindClub(call.world, invitation.attribute("CsCountryClubId").value());
    if (club) WriteRequest(call, club, invitation.attribute("InvitationCode").value(), inbound);
  }
  for (const auto club : call.world.clubs.first_child().children("club")) {
    const auto asks = club.find_child_by_attribute("asks", "player", call.player->username.c_str());
    if (asks) WriteRequest(call, club, asks.attribute("id").value(), outbound);
  }
  reply.body = ToText(document);
}

void CancelRequest(StoreCall& call, Reply&) {
  for (const auto club : call.world.clubs.first_child().children("club")) {
    const auto asks = club.find_child_by_attribute("asks", "id", call.Field("invitationid").c_str());
    if (asks.attribute("player").value() == call.player->username) asks.parent().remove_child(asks);
  }
}

void SendInvitations(StoreCall& call, Reply&) {
  const auto club = LedClub(call, "invite");
  for (const char* field : {"inviteeCsUserId", "inviteeCsUserIds"}) {
    for (const std::string& number : Split(call.Field(field), ',')) {
      InviteToClub(call.world, club, *call.player, NamedPlayer(call, number));
    }
  }
}
