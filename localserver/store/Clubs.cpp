/*
 * Manages existing clubs: closing them, handing them over, and changing members, titles,
 * permissions and texts. It also holds the lookups that the other club functions start with, which
 * throw a StoreError instead of returning nothing, so that callers can go straight on. Changes to
 * a club begin with LedClub, which finds the caller's own club and tests a permission; only
 * leaving does without one. The title "Owner" moves by a transfer alone, and the other functions
 * refuse to give, change or remove it.
 */
#include "store/Clubs.h"

#include <algorithm>

#include "common/Text.h"
#include "common/Xml.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"

namespace localserver {

namespace {

// "/countryclub/member/1004/remove" names its player, "/countryclub/301/join" its club.
std::string NumberIn(const std::string& path) {
  // Takes everything from the first digit to the next slash, here "301" from position 13 to 16.
  // Without a further slash, substr stops at the end of the path. A path without digits gives an
  // empty text.
  const auto start = path.find_first_of("0123456789");
  return start == path.npos ? "" : path.substr(start, path.find('/', start) - start);
}

pugi::xml_node NamedMember(const StoreCall& call, const pugi::xml_node& club, const std::string& csUserId) {
  const auto member = MemberOf(club, NamedPlayer(call, csUserId));
  // The same code as for an unknown player, so clients need to handle only one case.
  if (!member) throw StoreError{"CountryClub_UserNotFound", "The player isn't in the club."};
  return member;
}

std::string TitleOf(const pugi::xml_node& member) { return member.attribute("title").value(); }

}  // namespace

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

// The only test of rights before a change: callers use the club that comes back without asking
// again.
pugi::xml_node LedClub(const StoreCall& call, const char* permission) {
  const auto club = OwnClub(call);
  if (!IsAllowed(club, *call.player, permission)) {
    throw StoreError{"CountryClub_AccessDenied", "The player's title doesn't allow it."};
  }
  return club;
}

void CloseClub(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  auto club = LedClub(call);
  // Members, invitations and requests are children of this node and go with it. The handle mustn't
  // be used afterwards.
  club.parent().remove_child(club);
}

void TransferClub(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  const auto club = LedClub(call);
  const auto receiver = NamedMember(call, club, call.Field("receiver"));
  // The caller's title is set first. If owners name themselves as the receiver, the second line
  // makes them the owner again.
  Set(MemberOf(club, *call.player), "title", "Director");
  Set(receiver, "title", "Owner");
}

void QuitClub(StoreCall& call, Reply&) {
  const auto club = OwnClub(call);
  // True if no second member follows the first. An owner may leave only then, as the others would
  // be left without one.
  const bool isAlone = !club.child("member").next_sibling("member");
  if (TitleOf(MemberOf(club, *call.player)) == "Owner" && !isAlone) {
    throw StoreError{"CountryClub_AccessDenied", "The owner hands the club over first, or disbands it."};
  }
  LeaveClub(call.world, *call.player);
}

void UpdateMember(StoreCall& call, Reply&) {
  const auto club = LedClub(call);
  const auto member = NamedMember(call, club, NumberIn(call.path));
  const std::string title = call.Field("title");
  const bool isGiven = title == "Recruit" || title == "Member" || title == "Veteran" || title == "Director";
  if (!isGiven || TitleOf(member) == "Owner") {
    throw StoreError{"CountryClub_SettingInvalid", "There is one owner, who hands the club over as a whole."};
  }
  // Only a promotion needs a free place. Giving directors their title again passes even if the
  // limit is reached.
  const bool isNewDirector = title == "Director" && TitleOf(member) != "Director";
  if (isNewDirector && DirectorsOf(club) >= club.attribute("officerLimit").as_int()) {
    throw StoreError{"CountryClub_SettingInvalid", "The club has all its directors."};
  }
  Set(member, "title", title);
}

void RemoveMember(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  const auto club = LedClub(call);
  // NamedMember also makes sure that the player is in the caller's club; LeaveClub alone is given
  // no club to compare with.
  if (TitleOf(NamedMember(call, club, NumberIn(call.path))) == "Owner") {
    throw StoreError{"CountryClub_AccessDenied", "The owner stays."};
  }
  LeaveClub(call.world, NamedPlayer(call, NumberIn(call.path)));
}

void CountActiveMembers(StoreCall& call, Reply& reply) {
  reply.body = "<int>" + std::to_string(ActiveMembersOf(call.world, NamedClub(call)).size()) + "</int>";
}

void CheckPermissions(StoreCall& call, Reply& reply) {
  const auto club = ClubOf(call.world, *call.player);
  pugi::xml_document document;
  auto dictionary = document.append_child("dictionary");
  for (std::string name : Split(call.Field("permissions"), ',')) {
    auto item = dictionary.append_child("item");
    // The key is returned just as it was sent, before the next line changes it, so clients find
    // their own spelling.
    AddText(item.append_child("key"), "string", name);
    // Permissions begin with a small letter here, so "CreateTourney" is looked up as
    // "createTourney".
    name[0] = static_cast<char>(std::tolower(static_cast<unsigned char>(name[0])));
    AddText(item.append_child("value"), "boolean", club && IsAllowed(club, *call.player, name) ? "true" : "false");
  }
  reply.body = ToText(document);
}

void UpdatePermissions(StoreCall& call, Reply&) {
  const auto may = LedClub(call).child("may");
  for (const auto& [permission, titles] : call.form) {
    // Only permissions that the club's node already has are set. Other fields of the form are
    // passed over and can't add new ones.
    if (may.attribute(permission.c_str())) Set(may, permission, titles);
  }
}

void UpdateRecruiting(StoreCall& call, Reply&) {
  const auto club = LedClub(call);
  const std::string looking = call.Field("looking");
  // JoinNamedClub acts on these numbers. Any other text gives 0, which closes the club to new
  // members.
  Set(club, "looking", looking == "AutoJoinEnabled" ? 2 : looking == "AutoJoinDisabled" ? 1 : 0);
  // The old text stays if the form has no message.
  if (Has(call.form, "message")) Set(club, "recruiting", call.Field("message"));
}

void UpdateClubMessage(StoreCall& call, Reply&) { Set(LedClub(call, "message"), "message", call.Field("message")); }

}  // namespace localserver
