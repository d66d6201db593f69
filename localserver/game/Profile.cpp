/*
 * Answers requests for a player's profile and stores the small changes that players make to
 * theirs. The first element of the player's profile document is the shared state: the setters
 * write attributes or children into it, and GetProfile copies them into its reply, so a stored
 * value shows up there without further code. GetProfile then writes computed values over the copy,
 * and ends early for anyone but the caller. Notes on holes are kept apart, in the caller's own
 * "Notes" list.
 */
#include <algorithm>
#include <array>
#include <string_view>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Records.h"
#include "play/Career.h"
#include "rooms/SavedMatches.h"
#include "rooms/Seats.h"
#include "rooms/Venue.h"
#include "store/Belongings.h"
#include "store/Pictures.h"
#include "world/Bonuses.h"
#include "world/Boosts.h"
#include "world/Clashes.h"
#include "world/ClubRecords.h"
#include "world/Gear.h"
#include "world/Inbox.h"
#include "world/ShootoutRecords.h"
#include "world/Ties.h"
#include "world/TurfWars.h"
#include "world/Videos.h"

namespace localserver {

namespace {

// Lists that are sent only if the inventory is requested.
constexpr std::array<std::string_view, 5> kInventory = {"ClubIds", "Clubs", "BallIds", "BagIds", "PowerUps"};

// Compares the text and not the pointers, because the names are string views.
bool IsInventory(std::string_view list) {
  return std::find(kInventory.begin(), kInventory.end(), list) != kInventory.end();
}

// The player's own notes on a hole.
pugi::xml_node NotesFor(const GameCall& call) {
  // Course "12" and hole "7" give the key "12-7", so each hole of each course has one entry.
  const std::string hole = call.Parameter("CourseId") + "-" + call.Parameter("HoleNumber");
  auto all = call.Kept("Notes");
  auto notes = all.find_child_by_attribute("Hole", hole.c_str());
  // Creates the entry even when notes are only being read. The node is a handle into the kept
  // list, so what a caller sets on it is stored.
  if (!notes) Set(notes = all.append_child("e"), "Hole", hole);
  return notes;
}

// Statistics for a player's card in a lobby.
void AddQuickStats(const World& world, const Player& player, pugi::xml_node response) {
  constexpr std::pair<const char*, const char*> kFigures[] = {
      {"Long Drive", "Driving/e[@Name='SP_DrivingDistanceMax']"},
      {"Driving Accuracy", "Driving/e[@Name='SP_FairwaysHit']"},
      {"GIR%", "Approach/e[@Name='SP_GreensInRegulation']"},
      {"Longest Putt", "Putting/e[@Name='SP_LongestPutt']"}};
  // A figure that is missing from the statistics reads as 0, because pugixml passes null nodes
  // through, so the list has the same four entries for a new player.
  const auto statistics = StatisticsOf(world, player);
  auto list = response.append_child("QuickStats");
  for (const auto& [name, path] : kFigures) {
    auto entry = list.append_child("e");
    Set(entry, "Att", name);
    Set(entry, "Val", statistics.first_child().select_node(path).node().attribute("Value").as_double());
  }
}

}  // namespace

void GetProfile(GameCall& call, pugi::xml_node response) {
  // May be the caller or someone else. The address tells which, and the tests against
  // `call.player` below rely on it.
  Player* player = &call.OtherPlayer("UserId");
  // These updates come before the profile is copied, so the reply already shows what they change
  // in it.
  NoteExpiredRentals(*player);
  StartWaitingMembership(call.world, *player);
  NoteExpiredBoosts(*player);
  // Only a player who asks for their own profile can cancel games with it; looking at another
  // player's must not touch that player's round.
  const bool isInMenu = player == call.player && call.Parameter("CancelOpenGames") == "1";
  if (isInMenu) {
    // Has to come before RestoreRound, which would otherwise still find this round in place.
    if (player->round && player->round->type == kWinnersCircle) player->round.reset();  // even before its shot
    RestoreRound(call.world, *player);
    player->hasChestToSee = player->isOnCourse = false;
  }
  const auto profile = player->profile.first_child();
  // The stored values go in first, so that the computed ones below replace any of the same name.
  for (const auto attribute : profile.attributes()) Set(response, attribute.name(), attribute.value());
  for (const auto child : profile.children()) {
    if (!IsInventory(child.name()) || call.Parameter("IncludeInventory") == "1") response.append_copy(child);
  }
  if (call.Parameter("IncludeInventory") == "1") {
    Set(response, "RentalPurchaseDiscountPercent", kRentalDiscountPercent);
    Set(response, "RentalPurchaseDiscountSeconds", kRentalDiscountSeconds);
  }
  Set(response, "UserId", player->userId);
  Set(response, "Username", player->username);
  Set(response, "CsUserId", player->csUserId);
  // The address is sent only to its owner; others get an empty text.
  Set(response, "Email", player == call.player ? player->email : std::string());
  Set(response, "NumFriends", FriendsOf(call.world, *player).size());
  // Depends on RestoreRound above, which may have changed the round.
  Set(response, "HasSavedGame", player->round && player->round->IsOpen());
  Set(response, "NumAwards", CountAwards(call.world, *player));
  Set(response, "CareerEarnings", CareerOf(call.world, *player).credits);
  AddQuickStats(call.world, *player, response);
  Set(response, "HasSavedMpGame", HasSavedMatch(call.world, *player));
  Set(response, "UtcServerTime", UtcMilliseconds());
  const GearRules gear(call.world);
  // Both were copied from the profile above. They are removed from the reply only, and the profile
  // keeps them.
  response.remove_attribute(kSponsorReputation);
  response.remove_child(kOtherMemberships);
  Set(response, "SponsorUnlockProgress", float(gear.UnlockProgress(*player)));
  Set(response, "SponsorshipCooldown", gear.Terms().attribute("cooldown").as_int());
  if (!player->picture.empty() || player != call.player) {  // clients draw their own default picture
    for (const char* name : {"MobileImageUrl", "ImageUrl"}) Set(response, name, PictureAddressOf(call.world, *player));
  }
  if (const auto club = ClubOf(call.world, *player)) {
    Set(response, "CountryClub", club.attribute("name").value());
    Set(response, "CsCountryClubId", club.attribute("id").value());
    Set(response, "CountryClubLogoImageUrl", club.attribute("logo").value());
    Set(response, "CountryClubTitle", MemberOf(club, *player).attribute("title").value());
    const Contest* clash = ClashFor(call.world, club);
    const Contest* battle = FindBattleOf(call.world, club.attribute("id").value());
    // Without a clash or a battle the id is sent as an empty text instead of being left out.
    Set(response, "CountryClubEventId", clash ? clash->id : "");
    Set(response, "CountryClubBattleId", battle ? battle->id : "");
  }
  if (call.Parameter("IncludeMultiPlayerResults") == "1") DescribeRecords(call, *player, response);
  // What follows concerns the caller alone, and LeaveLobbies acts on the player, so it must not
  // run for someone who is merely looked at.
  if (player != call.player) return;
  if (isInMenu) LeaveLobbies(call, *player);
  if (!response.attribute("ShootoutId")) {  // accounts with an empty id are never invited
    const Contest* shootout = FindShootoutFor(call.world, *player);
    Set(response, "ShootoutId", shootout ? shootout->id : "");
  }
  Set(response, "HasVelMoraGame", FindVenueOf(call.world, *player) ? 1 : 0);
  AddBonusStatus(call.world, *player, response);
  DescribeTurfWars(call.world, *player, response);
  Set(response, "VideoAdsWatchCount", VideosWatchedToday(call.world, *player));
  Set(response, "ItemInboxItemCount", CountOwnMessages(call.world, *player));
  Set(response, "ItemInboxGlobalItemCount", CountGlobalMessages(call.world, *player));
  // Names the first message still kept. Once ForgetMessage has removed that one, the next profile
  // names its successor, or nothing when none is left.
  Set(response, "MessageId", call.Kept("GetMessage").child("Message").attribute("MessageId").value());
}

// Reads the stored profile as it is, without the updates of GetProfile. A profile without a level
// counts as level 1, and one without a tier as "Hack".
void GetMiniProfile(GameCall& call, pugi::xml_node response) {
  const auto profile = call.OtherPlayer("UserId").profile.first_child();
  Set(response, "AverageScore", profile.attribute("AverageScore").value());
  Set(response, "Country", profile.attribute("Region").value());
  Set(response, "Experience", profile.attribute("Level").as_int(1));
  Set(response, "TierCode", profile.attribute("TierName").as_string("Hack"));
  Set(response, "HallOfFame", profile.attribute("HallOfFame").as_bool());
}

// Text that is not a number is stored as 0.
void SetAvailability(GameCall& call, pugi::xml_node) {
  Set(call.player->profile.first_child(), "Visibility", std::atoi(call.Parameter("Availability").c_str()));
}

// Parameter names become attribute names, so renaming one in the operations table also changes
// where it is stored. Attributes that the call does not name keep their values.
void KeepInProfile(GameCall& call, pugi::xml_node) {
  for (const auto& [key, value] : call.parameters) Set(call.player->profile.first_child(), key, value);
}

void SetLanguage(GameCall& call, pugi::xml_node) {
  Set(call.player->profile.first_child(), "LanguageId", call.Parameter("languageid"));
}

void SetPlayerMobileProgression(GameCall& call, pugi::xml_node response) {
  const auto& definition = Definitions(call.world.data / "media/PlayerMobileProgressionDef.xml");
  auto profile = call.player->profile.first_child();
  // Handled as unsigned bits, so that bit 63 can be set; it is stored as a negative number and
  // reads back as the same bits.
  auto progression = static_cast<unsigned long long>(profile.attribute("MobileProgression").as_llong());
  // The commas around list and key make whole names match: "Putt" is not found in ",PuttLong,".
  const std::string names = "," + call.Parameter("NewMobileProgression") + ",";
  for (const auto key : definition.child("playerMobileProgressionDef").child("keys").children("key")) {
    if (names.find("," + std::string(key.attribute("name").value()) + ",") != names.npos) {
      // Bits are only added. With 5 stored, a key of index 3 adds 8 and gives 13. The mask keeps
      // the shift below 64, so indexes must stay within 0 to 63 to have a bit of their own.
      progression |= 1ull << (key.attribute("index").as_uint() & 63);
    }
  }
  Set(profile, "MobileProgression", static_cast<long long>(progression));
  Set(response, "MobileProgression", static_cast<long long>(progression));
}

void SetPlayerModel(GameCall& call, pugi::xml_node) {
  auto profile = call.player->profile.first_child();
  auto model = profile.child("PlayerModel");
  if (!model) model = profile.append_child("PlayerModel");
  for (const auto& [key, value] : call.parameters) {
    // ModelCode is not stored. Other parts change only if the call names them.
    if (key != "ModelCode") Set(model, key, value);
  }
}

void GetNotesFor(GameCall& call, pugi::xml_node response) {
  for (const char* name : {"FairwayNotes", "GreenNotes"}) Set(response, name, NotesFor(call).attribute(name).value());
}

void SaveNotesFor(GameCall& call, pugi::xml_node) {
  for (const char* name : {"FairwayNotes", "GreenNotes"}) Set(NotesFor(call), name, call.Parameter(name));
}

}  // namespace localserver
