/*
 * Writes accounts and rebuilds the world from its saved file, in either of two versions. Version 1
 * is one document with each player's data inside the account; version 2 is a sequence of calls
 * whose parts replace earlier ones with the same key. Both lead to the same helpers, ReadAccount,
 * ReadPlayerPart, ReadTies, ReadCookies and ReadMatches. The order matters: accounts must exist
 * before anything that refers to players by their id.
 */
#include "SavedWorld.h"

#include <algorithm>
#include <string_view>

#include "FarClubs.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "contests/ContestFile.h"
#include "contests/Contests.h"
#include "play/Career.h"
#include "play/RoundFile.h"
#include "rooms/MatchFile.h"

namespace localserver {

void WriteAccount(const Player& player, pugi::xml_node account) {
  Set(account, "username", player.username);
  Set(account, "email", player.email);
  // This can be slow, because Stored computes the digest if the password has none yet.
  Set(account, "password", player.password.Stored());
  Set(account, "device", player.deviceDigest);
  if (!player.identityProvider.empty()) {
    Set(account, "identityProvider", player.identityProvider);
    Set(account, "identity", player.identityDigest);
  }
  Set(account, "userId", player.userId);
  Set(account, "csUserId", player.csUserId);
  Set(account, "disabled", player.isDisabled);
  Set(account, "cardsDrawn", player.cardsDrawn);
  // Left out if false, as is the usual first tie below; ReadAccount copes with both missing.
  if (player.hasChestToSee) Set(account, "chestToSee", true);
  if (player.firstTie != Tie::Friend) Set(account, "firstTie", static_cast<int>(player.firstTie));
  for (const std::string& event : player.news) AddText(account, "news", event);
  for (const auto& [other, tie] : player.ties) {
    auto entry = account.append_child("tie");
    Set(entry, "userId", other->userId);
    Set(entry, "kind", static_cast<int>(tie));
  }
}

namespace {

Player& ReadAccount(World& world, const pugi::xml_node& account) {
  Player* known = world.FindByName(account.attribute("userId").value());
  // A player that the world already has is overwritten in place, so reading doesn't create a
  // second one with the same id.
  Player& player = known ? *known : world.AddPlayer("");
  player.username = account.attribute("username").value();
  player.email = account.attribute("email").value();
  player.password = Password::FromStored(account.attribute("password").value());
  player.deviceDigest = account.attribute("device").value();
  player.identityProvider = account.attribute("identityProvider").value();
  player.identityDigest = account.attribute("identity").value();
  if (const auto id = account.attribute("deviceId")) player.SetDevice(id.value());  // in older files
  player.userId = account.attribute("userId").value();
  player.csUserId = account.attribute("csUserId").as_int();
  player.isDisabled = account.attribute("disabled").as_bool();
  player.cardsDrawn = account.attribute("cardsDrawn").as_uint();
  player.hasChestToSee = account.attribute("chestToSee").as_bool();
  // If it is missing, the player's present value stays.
  if (const auto tie = account.attribute("firstTie")) player.firstTie = static_cast<Tie>(tie.as_int());
  for (const auto event : account.children("news")) player.news.emplace_back(event.child_value());
  // ReadPlayerPart sets the round later if the file has one.
  player.round = nullptr;
  return player;
}

// Needs all accounts to be read, including this one, whose player is dereferenced unchecked. Ties
// to unknown players are dropped.
void ReadTies(World& world, const pugi::xml_node& account) {
  Player& player = *world.FindByName(account.attribute("userId").value());
  for (const auto tie : account.children("tie")) {
    const Player* other = world.FindByName(tie.attribute("userId").value());
    if (other) player.ties[other] = static_cast<Tie>(tie.attribute("kind").as_int());
  }
}

// Reads player data that is stored outside the account. `operation` is set for kept replies only.
void ReadPlayerPart(Player& player, const pugi::xml_node& content, const std::string& operation) {
  const std::string_view name = content.name();
  // A kept reply is replaced as a whole, whatever its element is called; the names below are only
  // compared without an operation.
  if (!operation.empty()) {
    player.replies[operation].reset();
    player.replies[operation].append_copy(content);
  } else if (name == "profile") {
    // The look needs a document of its own, because the reset below destroys the nodes of the old
    // profile.
    pugi::xml_document look;  // bots always look as in the current sample data
    if (player.IsBot()) look.append_copy(player.profile.first_child().child("PlayerModel"));
    player.profile.reset();
    auto profile = player.profile.append_copy(content);
    if (look.first_child()) {
      profile.remove_child("PlayerModel");
      profile.append_copy(look.first_child());
    }
    for (const char* aid : {"CountRuvizuDidPutts", "CountDoraVezShots"}) {
      if (!content.attribute(aid)) Set(player.profile.first_child(), aid, true);  // default; missing in older files
    }
  } else if (name == "picture") {
    // Text that isn't valid hexadecimal gives an empty picture.
    player.picture = FromHex(content.child_value()).value_or("");
  } else if (name == "round") {
    if (auto round = ReadRound(content)) player.round = std::make_shared<Round>(std::move(*round));
  } else if (name == "laidAside") {
    const auto add = [&](const pugi::xml_node& round) {
      // A round that can't be read is left out, and the others still load.
      if (auto known = ReadRound(round)) player.laidAside.push_back(std::make_shared<Round>(std::move(*known)));
    };
    if (content.attribute("id")) add(content);  // older files have a single one
    for (const auto round : content.children("round")) add(round);
  }
}

// Cookies lead to their player, and those of unknown players are dropped. Clients are entered with
// a null player, so whoever looks up a key must expect null.
void ReadCookies(World& world, const pugi::xml_node& cookies) {
  for (const auto cookie : cookies.children("cookie")) {
    Player* player = world.FindByName(cookie.attribute("userId").value());
    if (player) world.keys[{"cookie", cookie.text().get()}] = player;
  }
  for (const auto client : cookies.children("client")) world.keys[{"client", client.text().get()}] = nullptr;
}

// ---- Version 1: a single document
// Tournaments restarted with each server, so only their entrants and scores are read.
void ReadOldTournament(World& world, const pugi::xml_node& tournament) {
  const std::string id = tournament.child_value("ID");
  // Results of a tournament that has no contest in this world are dropped.
  if (!FindContest(world, id)) return;
  for (const auto row : tournament.child("leaderboard")) {
    const Player* player = world.FindByName(row.attribute("player").value());
    if (!player || player->IsBot()) continue;
    AddEntrant(world, id, player->userId);
    // A row without strokes is an entrant who has no result yet.
    if (row.attribute("strokes")) {
      PostResult(world, id, player->userId, row.attribute("score").as_int(), row.attribute("strokes").value());
    }
  }
}

bool ReadFirstVersion(World& world, const pugi::xml_node& root) {
  // Checked before anything is changed: a single account without user id or profile rejects the
  // file and leaves the world as it was.
  if (root.select_node("account[not(@userId and profile)]")) return false;
  for (const auto account : root.children("account")) {
    Player& player = ReadAccount(world, account);
    // A missing part is a null node with an empty name, which ReadPlayerPart ignores.
    for (const char* part : {"profile", "picture", "round"}) ReadPlayerPart(player, account.child(part), "");
    for (const auto kept : account.children("kept")) {
      ReadPlayerPart(player, kept.first_child(), kept.attribute("operation").value());
    }
    for (const auto finished : account.child("career")) KeepFinished(player, finished);
  }
  // A second pass, because a tie may lead to an account further down in the file.
  for (const auto account : root.children("account")) ReadTies(world, account);
  ReadMatches(world, root);
  ReadCookies(world, root);
  if (const auto clubs = root.child("clubs")) {
    world.clubs.reset();
    world.clubs.append_copy(clubs);
  }
  AdvanceContests(world);
  for (const auto tournament : root.child("tournaments")) ReadOldTournament(world, tournament);
  return true;
}

// ---- Version 2: parts, of which the last one with each key counts
struct Part {
  std::string kind, id, rest;  // "kept/USER/OPERATION"
  // Points into the parsed document, which must outlive the part.
  pugi::xml_node content;
};

// Lists each key once, at the place where it first appeared but with its latest content. For
// "kept/17/shop" the slashes are at 4 and 7, which gives "kept", "17" and "shop". For "club/5" the
// second slash is missing, so its place becomes the length 6, and the rest is empty.
std::vector<Part> LastParts(const pugi::xml_document& document) {
  std::vector<Part> parts;
  std::map<std::string, std::size_t> places;
  for (const auto call : document.children("call")) {
    for (const auto part : call.children("part")) {
      const std::string key = part.attribute("key").value();
      const auto [place, isNew] = places.emplace(key, parts.size());
      if (isNew) {
        const auto first = key.find('/'), second = std::min(key.find('/', first + 1), key.size());
        parts.push_back({key.substr(0, first),
                         key.substr(first + 1, second - first - 1),
                         key.substr(std::min(second + 1, key.size())),
                         {}});
      }
      parts[place->second].content = part.first_child();
    }
  }
  // A key whose last part is empty is gone, even if earlier calls gave it content. This must wait
  // until all calls are read, since a later one can bring it back.
  std::erase_if(parts, [](const Part& part) { return !part.content; });
  return parts;
}

void ReadPart(World& world, const Part& part) {
  if (part.kind == "account") {
    // ReadParts has already read the account itself; by now the other players exist too.
    ReadTies(world, part.content);
  } else if (part.kind == "world") {
    world.began = part.content.attribute("began").as_llong();
    world.lastClub = part.content.attribute("lastClub").as_int();
  } else if (part.kind == "cookies") {
    ReadCookies(world, part.content);
  } else if (part.kind == "club") {
    AddPastCredits(world.clubs.first_child().append_copy(part.content));
  } else if (part.kind == "clubpicture") {
    world.clubPictures[part.id] = FromHex(part.content.child_value()).value_or("");
  } else if (part.kind == "contest") {
    ReadContest(world, part.content);
  } else if (Player* player = world.FindByName(part.id); player && part.kind == "finished") {
    // The number at the end of the key is the place in the career, as in "finished/USER/12".
    player->career[std::atoi(part.rest.c_str())] = {part.content.child_value(),
                                                    part.content.attribute("challenge").as_bool()};
  } else if (player) {
    // Only keys with a third section, such as "kept/USER/OPERATION", pass on an operation;
    // "profile/USER" passes an empty one. Parts of unknown players are skipped.
    ReadPlayerPart(*player, part.content, part.rest);
  }
}

bool ReadParts(World& world, const pugi::xml_document& document) {
  const auto parts = LastParts(document);
  // Accounts come first wherever they are in the file, because ReadPart finds players by their id.
  for (const Part& part : parts) {
    if (part.kind == "account") ReadAccount(world, part.content);
  }
  // The clubs already in the world give way only if the file brings its own; otherwise they stay.
  if (std::ranges::count(parts, "club", &Part::kind)) {  // damaged files may have no clubs
    while (const auto club = world.clubs.first_child().child("club")) world.clubs.first_child().remove_child(club);
  }
  for (const Part& part : parts) ReadPart(world, part);
  // Matches wait for all other parts, so that the players and their rounds are loaded by then.
  for (const Part& part : parts) {
    if (part.kind == "matches") ReadMatches(world, part.content);
  }
  return true;
}

}  // namespace

bool ReadSavedWorld(World& world, const pugi::xml_document& document) {
  const auto root = document.child("world");
  const int version = root.attribute("version").as_int();
  // A missing version reads as 0 and, like any number other than 1 and 2, gives false without
  // reading anything.
  const bool isRead = version == 1 ? ReadFirstVersion(world, root) : version == 2 && ReadParts(world, document);
  // Comes after reading, when the finished rounds are in the careers, and also runs if the file
  // was rejected.
  for (Player* player : world.Everybody()) SumUpOlderCareer(world, *player);
  return isRead;
}

}  // namespace localserver
