/*
 * Founds clubs and lets those who lead one change its pictures. The name check and the founding
 * itself both go through IsFree, so a name that passes the check can fail later only if the clubs
 * have changed in between. Founding makes every test before it takes credits, and only then copies
 * the template node into a new club. The picture lists are read from the same folders that a
 * chosen picture is later tested against.
 */
#include <algorithm>
#include <filesystem>
#include <set>

#include "common/Text.h"
#include "common/Xml.h"
#include "store/Clubs.h"
#include "store/Pictures.h"
#include "world/ClubRecords.h"
#include "world/FarClubs.h"
#include "world/Prepared.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kPrice = 50;
// Relative to the world's data folder. The subfolders "customize" and "header" hold the logos and
// the headers.
constexpr const char* kPictures = "media/assets/community/images/jex/clubs";

constexpr int kLongestName = 60;  // as in the client's text field

// The length is counted in characters, not bytes: "é" takes two bytes, of which only the first
// counts, so 60 of them pass. An empty name or one of spaces alone fails, because no other
// character is found.
bool IsReadable(const std::string& name) {
  const auto isLetter = [](unsigned char byte) { return (byte & 0xC0) != 0x80; };  // skips UTF-8 continuation bytes
  const auto isControl = [](unsigned char byte) { return byte < ' ' || byte == 0x7F; };
  return name.find_first_not_of(' ') != name.npos && std::ranges::none_of(name, isControl) &&
         std::ranges::count_if(name, isLetter) <= kLongestName;
}

// Reserved words are refused anywhere in the name, so "Unofficial Golfers" fails because of
// "official". The name of another club has to match as a whole, apart from upper and lower case.
bool IsFree(const World& world, const std::string& name) {
  static constexpr const char* reserved[] = {"official", "support", "moderator"};
  const std::string wanted = LowerCase(name);
  const auto clubs = world.clubs.first_child().children("club");
  if (!IsReadable(name)) return false;
  return std::ranges::none_of(reserved, [&](const char* word) { return wanted.find(word) != wanted.npos; }) &&
         std::none_of(clubs.begin(), clubs.end(),
                      [&](const pugi::xml_node& club) { return LowerCase(club.attribute("name").value()) == wanted; });
}

// An id that hasn't been used by a closed club or by a club that only appears on leaderboards.
int NewNumber(World& world) {
  // Only the last far club is looked at, which relies on a list that isn't empty and ends with the
  // highest number. With 300, 310 there and an open club 305, the new number is 311.
  int last = std::max(world.lastClub, AllFarClubs().back().csId);
  for (const auto club : world.clubs.first_child().children("club"))
    last = std::max(last, club.attribute("id").as_int());
  // Kept in the world as well, because a closed club's node is gone and its number could otherwise
  // be given again.
  return world.lastClub = last + 1;
}

// Directories are listed in no fixed order; the set sorts the names, so replies stay the same from
// call to call.
std::set<std::string> NamesIn(const World& world, const char* folder) {
  std::set<std::string> names;
  for (const auto& file : std::filesystem::directory_iterator(world.data / kPictures / folder)) {
    names.insert(file.path().filename().string());
  }
  return names;
}

// The value has to equal a whole file name of the folder, so a path such as "../a.png" is refused.
// A field that wasn't sent passes.
void CheckChoice(const StoreCall& call, const char* field, const char* folder) {
  if (Has(call.form, field) && !NamesIn(call.world, folder).contains(call.Field(field)))
    throw StoreError{"CountryClub_SettingInvalid", "There is no such picture."};
}

void AddNames(const World& world, const char* key, const char* folder, pugi::xml_node dictionary) {
  auto item = dictionary.append_child("item");
  AddText(item.append_child("key"), "string", key);
  auto list = item.append_child("value").append_child("ArrayOfString");
  for (const std::string& name : NamesIn(world, folder)) AddText(list, "string", name);
}

}  // namespace

void CheckClubName(StoreCall& call, Reply& reply) {
  reply.body = IsFree(call.world, call.Field("clubName")) ? "<boolean>true</boolean>" : "<boolean>false</boolean>";
}

void CreateClub(StoreCall& call, Reply& reply) {
  call.CheckCaptcha();
  const std::string name = call.Field("clubName");
  const auto profile = call.player->profile.first_child();
  if (ClubOf(call.world, *call.player)) throw StoreError{"CountryClub_AlreadyMember", "You are in a club already."};
  // IsFree would refuse an empty name too, but with the less helpful error.
  if (name.empty()) throw StoreError{"CountryClub_NameMissing", "The club needs a name."};
  if (!IsFree(call.world, name)) throw StoreError{"CountryClub_NameInvalid", "A club can't have this name."};
  // A player without a tier counts as "Hack". The std::string makes this a comparison of texts
  // instead of pointers.
  if (profile.attribute("TierName").as_string("Hack") == std::string("Hack")) {
    throw StoreError{"CountryClub_TierInvalid", "The player's tier is too low."};
  }
  // Comes after all other tests, since a refusal after this point would cost the player the
  // credits.
  if (!Pay(*call.player, "Credits", kPrice)) throw StoreError{"CountryClub_InsufficientCredits", "Too few credits."};
  auto clubs = call.world.clubs.first_child();
  const int id = NewNumber(call.world);
  // The template is named "new", so loops over "club" children pass it by until the copy is
  // renamed.
  auto club = clubs.append_copy(clubs.child("new"));
  club.set_name("club");
  Set(club, "id", id);
  Set(club, "name", name);
  Set(club, "created", WriteDate(UtcMilliseconds()));
  JoinClub(call.world, club, *call.player, "Owner");
  reply.body = "<int>" + std::to_string(id) + "</int>";
}

void ListClubImages(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto dictionary = document.append_child("dictionary");
  AddNames(call.world, "logoImages", "customize", dictionary);
  AddNames(call.world, "headerImages", "header", dictionary);
  reply.body = ToText(document);
}

// Both choices are tested before anything is set, so a wrong header doesn't leave a new logo
// behind. An upload takes precedence over a selected logo.
void UpdateClubLogo(StoreCall& call, Reply& reply) {
  auto club = LedClub(call);
  CheckChoice(call, "selectedLogo", "customize");
  CheckChoice(call, "selectedHeader", "header");
  if (call.upload.empty()) {
    reply.body = "<GoogleSafeSearchResponse><Result>Accepted</Result></GoogleSafeSearchResponse>";
    if (Has(call.form, "selectedLogo")) {
      Set(club, "logo", call.Field("selectedLogo"));
      Set(club, "ownLogo", "false");
    }
  } else if (const std::string picture = TakeClubPicture(call, club, reply); !picture.empty()) {
    // An empty result leaves the old logo in place; the header below is still updated.
    Set(club, "logo", picture);
    Set(club, "ownLogo", "true");
  }
  if (Has(call.form, "selectedHeader")) Set(club, "header", call.Field("selectedHeader"));
}

}  // namespace localserver
