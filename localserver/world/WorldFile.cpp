#include "WorldFile.h"

#include <fcntl.h>
#include <iostream>
#include <unistd.h>

#include "TournamentRecords.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "play/RoundFile.h"
#include "rooms/MatchFile.h"

namespace {

constexpr int kWorldFileVersion = 1;

void WritePlayer(const Player& player, pugi::xml_node account) {
  Set(account, "username", player.username);
  Set(account, "email", player.email);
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
  account.append_copy(player.profile.first_child());
  account.append_copy(player.career.first_child());
  AddText(account, "picture", ToHex(player.picture));
  if (player.round && player.round->IsOpen()) WriteRound(*player.round, account.append_child("round"));
  for (const auto& [operation, reply] : player.replies) {
    auto kept = account.append_child("kept");
    Set(kept, "operation", operation);
    kept.append_copy(reply.first_child());
  }
  for (const auto& [other, tie] : player.ties) {
    auto entry = account.append_child("tie");
    Set(entry, "userId", other->userId);
    Set(entry, "kind", static_cast<int>(tie));
  }
}

void ReadPlayer(World& world, const pugi::xml_node& account) {
  Player* known = world.FindByName(account.attribute("userId").value());
  Player& player = known ? *known : world.AddPlayer("");
  player.username = account.attribute("username").value();
  player.email = account.attribute("email").value();
  player.password = Password::FromStored(account.attribute("password").value());
  player.deviceDigest = account.attribute("device").value();
  player.identityProvider = account.attribute("identityProvider").value();
  player.identityDigest = account.attribute("identity").value();
  if (const auto id = account.attribute("deviceId")) player.SetDevice(id.value());  // as older files have it
  player.userId = account.attribute("userId").value();
  player.csUserId = account.attribute("csUserId").as_int();
  player.isDisabled = account.attribute("disabled").as_bool();
  player.cardsDrawn = account.attribute("cardsDrawn").as_uint();
  player.profile.reset();
  player.profile.append_copy(account.child("profile"));
  player.career.append_copy(account.child("career"));
  player.picture = FromHex(account.child_value("picture")).value_or("");
  auto round = ReadRound(account.child("round"));
  player.round = round ? std::make_shared<Round>(std::move(*round)) : nullptr;
  for (const auto kept : account.children("kept")) {
    player.replies[kept.attribute("operation").value()].append_copy(kept.first_child());
  }
}

void ReadTies(World& world, const pugi::xml_node& account) {
  Player& player = *world.FindByName(account.attribute("userId").value());
  for (const auto tie : account.children("tie")) {
    const Player* other = world.FindByName(tie.attribute("userId").value());
    if (other) player.ties[other] = static_cast<Tie>(tie.attribute("kind").as_int());
  }
}

// The sample's tournaments take their dates from the start, so that some are always open: only their scores last.
void ReadTournament(World& world, const pugi::xml_node& saved) {
  auto tournament = FindTournament(world, saved.child_value("ID"));
  if (!tournament) {
    world.tournaments.first_child().append_copy(saved);
    return;
  }
  tournament.remove_child("leaderboard");
  tournament.append_copy(saved.child("leaderboard"));
}

pugi::xml_document WriteWorld(const World& world) {
  pugi::xml_document document;
  auto root = document.append_child("world");
  Set(root, "version", kWorldFileVersion);
  for (const Player* player : world.Everybody()) WritePlayer(*player, root.append_child("account"));
  for (const auto& [key, player] : world.keys) {
    if (key.first == "cookie" && player) Set(AddText(root, "cookie", key.second), "userId", player->userId);
  }
  WriteMatches(world, root);
  root.append_copy(world.tournaments.first_child());
  root.append_copy(world.clubs.first_child());
  return document;
}

void ReadWorld(World& world, const pugi::xml_node& root) {
  for (const auto account : root.children("account")) ReadPlayer(world, account);
  for (const auto account : root.children("account")) ReadTies(world, account);
  ReadMatches(world, root);
  for (const auto cookie : root.children("cookie")) {
    Player* player = world.FindByName(cookie.attribute("userId").value());
    if (player) world.keys[{"cookie", cookie.text().get()}] = player;
  }
  for (const auto tournament : root.child("tournaments")) ReadTournament(world, tournament);
  if (const auto clubs = root.child("clubs")) {
    world.clubs.reset();
    world.clubs.append_copy(clubs);
  }
}

bool IsWhole(const pugi::xml_node& root) {
  return root.attribute("version").as_int() == kWorldFileVersion &&
         !root.select_node("account[not(@userId and profile)]");
}

bool Replace(const std::filesystem::path& file, const std::string& text) {
  const std::string draft = file.string() + ".new";
  const int descriptor = open(draft.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (descriptor < 0) return false;
  const bool isWritten = write(descriptor, text.data(), text.size()) == std::ssize(text) && fdatasync(descriptor) == 0;
  close(descriptor);
  return isWritten && rename(draft.c_str(), file.c_str()) == 0;
}

}  // namespace

WorldFile::WorldFile(std::filesystem::path path, World& world) : file(std::move(path)), world(world) {
  world.isLasting = true;
  std::filesystem::create_directories(std::filesystem::absolute(file).parent_path());
  if (std::filesystem::exists(file)) {
    pugi::xml_document document;
    if (const auto result = document.load_file(file.c_str()); !result) {
      SetAside(result.description());
    } else if (!IsWhole(document.child("world"))) {
      SetAside("It holds something else");
    } else {
      ReadWorld(world, document.child("world"));
    }
  }
  Save();
}

void WorldFile::SetAside(const char* reason) const {
  const std::filesystem::path aside = file.string() + ".unreadable-" + std::to_string(UtcMilliseconds());
  std::filesystem::rename(file, aside);
  std::cerr << "localserver: the saved world can't be read (" << reason << "). It is kept as " << aside
            << ", and all begin afresh.\n";
}

void WorldFile::Save() {
  std::string text = ToText(WriteWorld(world));
  if (text == saved) return;
  const bool isSaved = Replace(file, text);
  if (isSaved) saved = std::move(text);
  if (!isSaved && !hasFailed)
    std::cerr << "localserver: " << file << " can't be written. Progress is lost at the end.\n";
  hasFailed = !isSaved;
}
